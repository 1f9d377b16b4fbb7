using System.Numerics;

namespace Shanmen.Game.Battle;

// The drum makes everybody hurry while it is beaten; ten beats in a row last for a while. Time bought elsewhere does the same.
public sealed partial class PlantItem
{
    const long Endless = -1;
    const float FullCharge = 10, FullSeconds = 20, HoldSeconds = 1, DrumPace = 2.5f;

    [Node] Button speedUp;
    [Node] Node drum, upEffect;
    [Node] Label upTime;
    [Node] Bar progress;

    /// <summary>Beats that count; when full, the seconds that are left.</summary>
    float speedUpTime;
    /// <summary>Seconds until the charge begins to drain.</summary>
    float clickTime;
    /// <summary>The line runs fast, for whatever reason.</summary>
    bool isSpeedUp;
    /// <summary>Bought time runs, or a dungeon's.</summary>
    bool isSpeedUpIng;
    bool isGuide;
    Handle<PooledEffect> speedUpEffect;
    Tween? charging, squeeze;
    long shownSeconds;

    /// <summary>The drum has been beaten long enough, or bought time runs.</summary>
    bool IsFull => upEffect.Active;

    /// <summary>A beat on the drum.</summary>
    public void SpeedUp()
    {
        if (isLock || IsFull) return;
        AudioManager.Play("drum");
        squeeze?.Kill();
        drum.Scale = new Vector2(0.84f);
        squeeze = drum.ScaleTo(1, 0.4f).SetEase(Ease.OutElastic);

        ShowBeat();
        speedUpTime++;
        clickTime = HoldSeconds;
        if (speedUpTime >= FullCharge)
        {
            speedUpTime = FullSeconds;
            upEffect.Active = true;
        }
        // The bar grows when the spark of ShowBeat has reached it.
        charging?.Kill();
        charging = progress.Node.Change(progress.Value, speedUpTime / FullCharge, 0.15f, value => progress.Value = value)
            .Delay(0.25f).SetEase(Ease.InQuad);
        Hurry(isFast: true);
    }

    /// <summary>Sparks under the finger, and one that flies to the bar's end.</summary>
    void ShowBeat()
    {
        var from = App.Input.Pointer;
        var bar = progress.Node;
        PooledEffect.Show("uieffect_taigudaren", Node, from);
        PooledEffect.Show("uieffect_taigudaren_1", Node, from);
        if (PooledEffect.Show("uieffect_taigudaren_2", Node, from) is not { } note) return;
        var end = bar.ToWorld(bar.Corner + bar.Size * new Vector2(Math.Min(1, (speedUpTime + 1) / FullCharge), 0.5f));
        note.Node.MoveWorldTo(end, 0.2f).Delay(0.05f).SetEase(Ease.OutSine).OnComplete(() =>
        {
            PooledEffect.Show("uieffect_taigudaren_3", Node, end);
            note.Recycle();
        });
    }

    /// <summary>Sets the pace of the line, with the wind that goes with it.</summary>
    void Hurry(bool isFast)
    {
        isSpeedUp = isFast;
        if (!isFast) speedUpEffect.Value?.Recycle();
        else if (speedUpEffect.Value is null)
            speedUpEffect = PooledEffect.Show("effect_yunjiasu", Node, Node.ToWorld(new Vector2(-412, 2)));
        UpdateProductionTime();
    }

    void StepSpeedUp(float delta)
    {
        // A full drum goes on beating by itself.
        if (IsFull) drum.Scale = new Vector2(1 + 0.07f * MathF.Sin((float)(App.Clock.Time * DrumPace % 1) * MathF.Tau));
        if (isSpeedUpIng) UpdateSpeedUp();
        if (isSpeedUpIng || speedUpTime <= 0 || isGuide) return;
        if (!IsFull)
        {
            clickTime -= delta;
            if (clickTime > 0) return;
            if (isSpeedUp) Hurry(isFast: false);
        }
        speedUpTime -= delta;
        if (speedUpTime <= 0)
        {
            CloseSpeedUp();
            return;
        }
        if (charging is not { Done: false }) progress.Value = speedUpTime / FullCharge;
        if (IsFull) ShowTimeLeft((int)speedUpTime + 1);
    }

    /// <summary>Time bought for all lines. In a dungeon it never ends.</summary>
    void UpdateSpeedUp()
    {
        if (isLock) return;
        var left = GameData.PlayerInfo.SpeedUpTime - TimeUtil.GetTimeStamp();
        if (!InDungeon && left <= 0)
        {
            if (isSpeedUpIng) CloseSpeedUp();
            return;
        }
        if (!isSpeedUpIng)
        {
            isSpeedUpIng = upEffect.Active = true;
            charging?.Kill();
            progress.Value = 1;
            Hurry(isFast: true);
        }
        ShowTimeLeft(InDungeon ? Endless : left);
    }

    void ShowTimeLeft(long seconds)
    {
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        if (seconds == Endless) upTime.Text = "∞";
        else upTime.Text = isSpeedUpIng ? TimeUtil.GetSecondClock(seconds) : TimeUtil.GetShortClock(seconds);
    }

    void CloseSpeedUp()
    {
        charging?.Kill();
        speedUpTime = 0;
        isSpeedUpIng = false;
        upEffect.Active = false;
        drum.Scale = Vector2.One;
        progress.Value = 0;
        ShowTimeLeft(0);
        Hurry(isFast: false);
    }

    // ---- Nothing in the game calls this.

    /// <summary>Keeps the drum's charge from draining.</summary>
    public void SetIsGuide(bool isGuide) => this.isGuide = isGuide;
}
