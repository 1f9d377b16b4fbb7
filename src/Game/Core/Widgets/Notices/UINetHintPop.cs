namespace Shanmen.Game;

/// <summary>Shows while the server's clock can't be reached and the game stands still. It goes by itself when the clock answers.</summary>
public sealed class UINetHintPop : UIBase
{
    const int MostDots = 3;

    [Node] Button shi;
    [Node] Label hint;
    int count, id;

    protected override void Wake()
    {
        shi.Clicked += TimeManager.Instance.GetTime;
        Listen(Hide, Const.Event_NetSucceed);
        Listen(() => shi.Active = true, Const.Event_NetFill);
    }

    protected override void Enabled()
    {
        count = 0;
        TextAnim();
        // On real time, because the game's clock stands still.
        id = App.Timers.AddTimeTask(TextAnim, 0.5f, 0, isRealtime: true);
        shi.Active = true;
    }

    protected override void Disabled() => App.Timers.DeleteTimeTask(id);

    void TextAnim()
    {
        hint.Text = "服务器连接异常" + new string('.', count);
        count = count == MostDots ? 0 : count + 1;
    }
}
