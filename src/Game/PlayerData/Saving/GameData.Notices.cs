namespace Shanmen.Game;

// What happened to the player's files. It is kept in the record, so that closing the game doesn't close it.
public sealed partial class GameData
{
    /// <summary>What he has to read next; none when he has closed all.</summary>
    public static string? Notice => PlayerInfo.Notices.FirstOrDefault();

    public static void Tell(string notice)
    {
        if (App.Current.Options.SaveFolder is { } folder) notice += $"\n\n{Path.GetFullPath(folder)}";
        PlayerInfo.Notices.Add(notice);
        Save();
    }

    public static void CloseNotice()
    {
        PlayerInfo.Notices.RemoveAt(0);
        Save();
    }

    /// <summary>Asks whoever would lose his progress by leaving, unless it can be saved now.</summary>
    bool MayLeave()
    {
        if (record is null || UIManager.Instance.Root is null) return true;
        SaveDataImmediate(isAsync: false);
        if (saveProblem is null) return true;
        UIManager.Instance.ShowPopUp<UIHintGoPanel>()
            .Hint($"进度保存不了，\n现在离开就会丢失。\n\n{saveProblem}", "仍要离开", App.Current.Quit);
        return false;
    }

    /// <summary>The loading page shows what is known at the start. The rest waits until no lesson runs and no pop-up is open.</summary>
    static void ShowNotice()
    {
        var screens = UIManager.Instance;
        if (screens.Root is null || Notice is not { } notice || Guides.IsUnderWay || screens.IsAnyPopUpOpen) return;
        screens.ShowPopUp<UIHintPanel>().Hint(notice, CloseNotice, Align.Center);
    }
}
