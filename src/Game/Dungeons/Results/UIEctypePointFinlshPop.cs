/*
 * Shows a cleared difficulty beside the one that follows it. Announce decides whether the news is
 * due and saves the new difficulty before showing it, so that the same one isn't announced twice;
 * Init then fills both halves from the cleared number.
 */
using Shanmen.Game.Store;

namespace Shanmen.Game.Dungeons;

/// <summary>Tells that the next difficulty is open.</summary>
public sealed class UIEctypePointFinlshPop : UIBase, IGalleryScreen
{
    const float StampAfter = 0.25f;

    [Node] Image photo1, photo2;
    [Node] Label photoName1, photoName2;
    [Node] Button closeBtn, yesBtn;

    /// <summary>Only the first time that a difficulty is cleared, and not after the last one.</summary>
    public static void Announce(int cleared)
    {
        var next = cleared + 1;
        // Clearing 2 makes next 3: a record that already holds 3 or more ends here, and so does a
        // next that equals the number of difficulties, since they count from 0.
        if (next >= DungeonRun.Difficulties || (int)DungeonRun.Record.NewUnlockEctype >= next) return;
        GameData.SaveNewUnlockEctype((EctypeLevel)next);
        UIManager.Instance.ShowPopUp<UIEctypePointFinlshPop>().Init(cleared);
    }

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        yesBtn.Clicked += Hide;
    }

    void Init(int cleared)
    {
        photo1.Sprite = DungeonRun.GetSprite(cleared);
        photoName1.Text = DungeonRun.GetEctypeLevelStr(cleared);
        photo2.Sprite = DungeonRun.GetSprite(cleared + 1);
        photoName2.Text = DungeonRun.GetEctypeLevelStr(cleared + 1);
        photo2.Node.StampAfter(StampAfter);
        AudioManager.Play("cd_difficulty");
    }

    double IGalleryScreen.ShowSeconds => StampAfter;

    void IGalleryScreen.FillForGallery() => Init(cleared: 2);
}
