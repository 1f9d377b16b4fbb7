/*
 * Folds two buttons in and out on a tap at the portrait. Both turn the hero screen to this hero;
 * enterBtn first records him and runs the caller's callback. Init assigns OnClick, so calling it
 * again replaces the hero.
 */
namespace Shanmen.Game.Heroes;

/// <summary>A portrait that unfolds two buttons, until the player presses elsewhere. No screen places one.</summary>
public sealed class HeroListPhotoItem : Component
{
    [Node] HeroFrame photo;
    [Node] Button infoBtn, enterBtn;
    [Node] Node tips;

    public void Init(HeroInfo heroInfo, Action callBack)
    {
        photo.Fill(heroInfo);
        photo.OnClick = () => tips.Active = !tips.Active;
        infoBtn.OnClick = () =>
        {
            UIManager.Instance.GetBase<UIHeroListPop>()?.Hide();
            ShowHero();
        };
        enterBtn.OnClick = () =>
        {
            GameData.RecordNowHero(heroInfo.ID);
            callBack();
            ShowHero();
        };

        void ShowHero()
        {
            tips.Active = false;
            UIHeroPanel.Instance.ChangeHero(heroInfo.ID);
        }
    }

    protected override void Step()
    {
        // A press on the portrait itself is left out, or Step would fold the tips and the tap
        // unfold them again.
        if (App.Input.WentDown && !tips.Contains(App.Input.Pointer) && !Node.Contains(App.Input.Pointer)) tips.Active = false;
    }
}
