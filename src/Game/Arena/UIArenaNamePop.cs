/*
 * Starts with a random name and lets the player keep, change or redraw it. Confirm checks the wish
 * here, locks the input and sends it to the server. UpdateSuccess stores an accepted name and asks
 * for the arena group again, which needs a name; UpdateFill unlocks the input and shows why a wish
 * failed.
 */
namespace Shanmen.Game.Arena;

/// <summary>Asks a player for the name under which the others will know him.</summary>
public sealed class UIArenaNamePop : UIBase
{
    [Node] InputField name;
    [Node] Label hint;
    [Node] Button confirm, random, weixin, closeBtn;

    protected override void Wake()
    {
        random.Clicked += RandomName;
        confirm.Clicked += Confirm;
        name.Submitted += _ => Confirm();
        name.Changed += NameChanged;
        weixin.Clicked += WeiXin;
        closeBtn.Clicked += () =>
        {
            Hide();
            // Without a name no group is asked for, so giving up here also leaves the arena.
            UIColiseumPanel.Instance.Close();
        };
        RandomName();
    }

    void NameChanged(string typed) => hint.Active = false;

    /// <summary>An account brings its own name.</summary>
    static void WeiXin() => UISetPanel.Login();

    void RandomName()
    {
        var rows = StaticData.Rows<CombineNameInfo>();
        // Two separate picks, so surname and name may come from different rows.
        name.Text = rows.PickAny().Surname + rows.PickAny().Name;
    }

    void Confirm()
    {
        var wish = name.Text.Trim();
        // Submitting from the field doesn't pass through the button, so its lock is checked here
        // to stop a second request while one is under way.
        if (wish.Length == 0 || !confirm.Interactable) return;
        if (IsSensitiveWord(wish))
        {
            name.Text = "";
            UpdateFill("含有敏感词");
            return;
        }
        Lock();
        NetManager.Instance.UpdateName(wish, () => UpdateSuccess(wish), UpdateFill);
    }

    static bool IsSensitiveWord(string name) => StaticData.Rows<SensitiveWord>().Any(banned => name.Contains(banned.Word));

    void UpdateSuccess(string given)
    {
        // The name is kept even if the pop-up is gone by the time the answer comes.
        GameData.ChangeName(given);
        if (!Alive) return;
        UnLock();
        Hide();
        UIColiseumPanel.Instance.RequestGetGroupInfo();
    }

    void UpdateFill(string reason)
    {
        if (!Alive) return;
        // Unlocking also hides the hint, so it must come before the hint is shown.
        UnLock();
        hint.Text = reason.Length > 0 ? reason : "江湖已有此名号";
        hint.Active = true;
    }

    void Lock() => TakeInput(false);

    void UnLock() => TakeInput(true);

    void TakeInput(bool takes)
    {
        name.Interactable = confirm.Interactable = random.Interactable = takes;
        hint.Active = false;
    }

    [GalleryState]
    void Taken() => UpdateFill("名号已存在");
}
