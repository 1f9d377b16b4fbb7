using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>
/// The pigeon that crosses a boss fight with a red box. Tapped, it drops the box, and an offer of aid comes out of that.
/// </summary>
public sealed class HelpFlyObject : Component
{
    const float ForwardSpeed = 50, ClimbSpeed = 100, LowestY = 320, HighestY = 500, GoneX = 435;
    const float DropSeconds = 0.6f, OpenSeconds = 0.5f;

    /// <summary>Below the task window it climbs only this share of its way; between these two x it gains its full height.</summary>
    const float LowShare = 0.35f, PastTasksFrom = -20, PastTasksAt = 60;

    /// <summary>It starts behind the heroes, who are there to be tapped; from this x on it flies before the boss's words.</summary>
    const float PastHeroesAt = -190;

    /// <summary>Where the startled pigeon flies, and how long it is still seen.</summary>
    static readonly Vector2 Away = new(150, 260);
    const float AwaySeconds = 0.7f;

    [Node] Node redBox, openBoxEffect, gezi, bang;

    Vector2 flyObjectOldPos, redBoxOldPos, geziOldPos;
    /// <summary>Where it would fly with nothing in its way.</summary>
    float height;
    bool isMove, isUp;
    int placeBehindHeroes;

    /// <summary>Remembers where everything starts.</summary>
    public void GetOutLinePos()
    {
        flyObjectOldPos = Position;
        placeBehindHeroes = Node.Index;
        redBoxOldPos = redBox.Position;
        geziOldPos = gezi.Position;
        Get<Button>()!.Clicked += FlyObjectEvent;
    }

    /// <summary>Sends the pigeon across, unless it is on its way.</summary>
    public void StartFlyHelpObject()
    {
        if (Active) return;
        App.Log.Info("格子开始飞行");
        Position = flyObjectOldPos;
        Node.Index = placeBehindHeroes;
        redBox.Position = redBoxOldPos;
        gezi.Position = geziOldPos;
        height = flyObjectOldPos.Y;
        gezi.Alpha = 1;
        redBox.Active = bang.Active = true;
        openBoxEffect.Active = false;
        Active = isMove = true;
    }

    protected override void Step()
    {
        // Behind a pop-up nobody could catch it.
        if (!isMove || UIManager.Instance.IsAnyPopUpOpen) return;
        if (isUp ? height > HighestY : height < LowestY)
        {
            isUp = !isUp;
            AudioManager.Play("gezi");
        }
        var seconds = App.Clock.Delta;
        height += (isUp ? ClimbSpeed : -ClimbSpeed) * seconds;
        var x = Node.X + ForwardSpeed * seconds;
        if (Node.X <= PastHeroesAt && x > PastHeroesAt) Node.Index = UIGamePanel.Instance.uiBossSpeak.Node.Index;
        var past = Math.Clamp((x - PastTasksFrom) / (PastTasksAt - PastTasksFrom), 0, 1);
        Position = new Vector2(x, LowestY + (height - LowestY) * float.Lerp(LowShare, 1, past));
        if (Node.X > GoneX) Active = isMove = false;
    }

    void FlyObjectEvent()
    {
        if (!isMove) return;
        isMove = bang.Active = false;
        gezi.MoveBy(Away, AwaySeconds).SetEase(Ease.InQuad);
        gezi.FadeTo(0, AwaySeconds).SetEase(Ease.InQuad);
        redBox.MoveWorldTo(redBox.WorldPosition with { Y = LevelManager.Instance.enemySite.WorldPosition.Y }, DropSeconds).OnComplete(Open);
    }

    void Open()
    {
        redBox.Active = false;
        openBoxEffect.WorldPosition = redBox.WorldPosition;
        openBoxEffect.Active = true;
        this.LaterInFront(OpenSeconds, Offer);
    }

    void Offer()
    {
        Active = false;
        UIManager.Instance.ShowPopUp<UIHelpPop>().Node.Find<PopIn>()!.From(redBox.WorldPosition);
    }

    /// <summary>Hiding ends the flight, as the fight may be over when the screen shows again.</summary>
    protected override void Disabled()
    {
        redBox.KillTweens();
        gezi.KillTweens();
    }
}
