/*
 * Lets a portrait's click toggle two buttons: one leads to the hero's values, the other first
 * records him as the current hero and runs the callback given to Init, which must be called before
 * any click.
 */
namespace Shanmen.Game.Heroes;

/// <summary>A portrait that unfolds two buttons, until the player presses elsewhere.</summary>
public sealed class HeroListPhotoItem : Component
{
    [Node] HeroFrame photo;
    [Node] Button infoBtn, enterBtn;
    [Node] Node tips;
    HeroInfo heroInfo = null!;
    Action? callBack;

    protected override void Wake()
    {
        photo.Clicked += BtnEvent;
        infoBtn.Clicked += InfoEvent;
        enterBtn.Clicked += EnterEvent;
    }

    public void Init(HeroInfo info, Action entered)
    {
        heroInfo = info;
        callBack = entered;
        photo.Fill(info);
    }

    void BtnEvent() => tips.Active = !tips.Active;

    void InfoEvent()
    {
        UIManager.Instance.GetBase<UIHeroListPop>()?.Hide();
        ShowHero();
    }

    void EnterEvent()
    {
        GameData.RecordNowHero(heroInfo.ID);
        callBack?.Invoke();
        ShowHero();
    }

    void ShowHero()
    {
        tips.Active = false;
        UIHeroPanel.Instance.ChangeNowIndex(heroInfo.ID);
    }

    protected override void Step()
    {
        // The portrait itself is left out: closing on its press would let the click that follows
        // toggle the buttons open again.
        if (App.Input.WentDown && !tips.Contains(App.Input.Pointer) && !Node.Contains(App.Input.Pointer)) tips.Active = false;
    }
}
