namespace Shanmen.Game;

/// <summary>The column of buttons at the right edge, and the offers.</summary>
public sealed partial class UIGamePanel
{
    public void SetTaskBtn(bool isShow) { }
    public void SetArenaBtn(bool isShow) { }
    public void SetMapBtn(bool isShow) { }
    public void SetSingInBtn(bool isShow) { }
    public void SetGiftBtn(bool isShow) { }
    public void SetRankBuffBtn(bool isShow) { }
    public void ShouChongBtnShow() { }
    public void UnfoldRightPop() { }
    public void FunctionNoticeUpdate() { }
    public void InitLiBao() { }
    public void JudgeLiBao() { }
}
