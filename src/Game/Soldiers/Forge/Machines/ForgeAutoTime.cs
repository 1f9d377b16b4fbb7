namespace Shanmen.Game.Soldiers;

/// <summary>Times the forge's two machines, whichever screen shows. They stand still until the forge has been explained.</summary>
public sealed class ForgeAutoTime : MonoSingleton<ForgeAutoTime>
{
    /// <summary>A super merge lasts so many seconds, in which both machines run at the short interval.</summary>
    const int SuperSeconds = 600, SuperInterval = 1;

    UIForgePanel? uiForgePanel;

    /// <summary>Seconds until the maker's next run.</summary>
    public float autoStoneTimeCountDown { get; private set; }

    /// <summary>Seconds until the merger's next run.</summary>
    public float autoComTimeCountDown { get; private set; }

    /// <summary>Seconds that are left of the super merge.</summary>
    public double superComTime { get; private set; }

    public bool isSuperCom => superComTime > 0;

    /// <summary>Starts the machines, and takes up a super merge that the end of the last session has cut off.</summary>
    public static void StartForgeAutoCreateCom()
    {
        var machines = Instance!;
        machines.uiForgePanel = UIManager.Instance.GetBase<UIForgePanel>();
        var left = TimeUtil.SecondsUntil(GameData.PlayerInfo.lastSuperComTime + SuperSeconds);
        if (left > 0) machines.Hurry(Math.Min(left, SuperSeconds));
    }

    public void StartSuperCom()
    {
        GameData.RecordSuperComTime();
        Hurry(SuperSeconds);
        ADManager.UMSengEvent("dz_composite");
    }

    void Hurry(long seconds)
    {
        superComTime = seconds;
        autoStoneTimeCountDown = autoComTimeCountDown = SuperInterval;
    }

    protected override void Wake()
    {
        base.Wake();
        this.Listen(AutoCreateUp, Const.Event_UpAutoCreateLevel);
        this.Listen(AutoComUp, Const.Event_UpAutoComLevel);
    }

    // A new level also shortens the wait that is running.
    void AutoCreateUp() => autoStoneTimeCountDown = Math.Min(autoStoneTimeCountDown, ForgeMachine.Maker.Interval);

    void AutoComUp() => autoComTimeCountDown = Math.Min(autoComTimeCountDown, ForgeMachine.Merger.Interval);

    protected override void Step()
    {
        if (uiForgePanel is null) return;
        var seconds = App.Clock.Delta;
        StepMaker(uiForgePanel, seconds);
        StepMerger(uiForgePanel, seconds);
        if (!isSuperCom) return;
        superComTime -= seconds;
        if (!isSuperCom) App.Log.Info("超级合成结束！！");
    }

    void StepMaker(UIForgePanel forge, float seconds)
    {
        if (autoStoneTimeCountDown > 0) autoStoneTimeCountDown -= seconds;
        else
        {
            autoStoneTimeCountDown = IntervalOf(ForgeMachine.Maker);
            forge.AutoCreateStone();
        }
    }

    void StepMerger(UIForgePanel forge, float seconds)
    {
        if (autoComTimeCountDown > 0) autoComTimeCountDown -= seconds;
        else
        {
            autoComTimeCountDown = IntervalOf(ForgeMachine.Merger);
            forge.AutoComStone();
        }
    }

    float IntervalOf(ForgeMachine machine) => isSuperCom ? SuperInterval : machine.Interval;
}
