using System.Numerics;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Soldiers;

/// <summary>The retreat itself: years pass in a moment. Only at its end does the record change, reward and reset in one step.</summary>
public sealed class UIReclusingPop : UIBase, IGalleryScreen
{
    const float Seconds = 1.5f, FlashSeconds = 0.2f, RiseSeconds = 0.6f, SeasonsAfterSeconds = 0.3f, SeasonsSeconds = 0.8f;
    const float RiseHeight = 90, SmallHaloScale = 0.7f, SkyRadius = 330, Days = 2;

    [Node] Node sun, moon, halo, sitter, flash;
    [Node] Image seasons;

    public void Init(RetreatOffer offer)
    {
        var wasTimeKnown = TimeManager.Instance.IsNet;
        App.Timers.AddTimeTask(() =>
        {
            // While a slow server hasn't told how long the player was away, his soldiers have yet to win the levels that this takes.
            if (wasTimeKnown && TimeManager.Instance.IsNet) Finish(offer);
            else Init(RetreatOffer.Now(offer.Kind));
        }, Seconds, owner: this);
        Play();
    }

    void Finish(RetreatOffer offer)
    {
        UIXLCompeletPop.Grant(offer);
        LevelManager.Instance.Restart();
        GameData.SaveDataImmediate();
        Hide();
    }

    void Play()
    {
        flash.Alpha = 1;
        flash.FadeTo(0, FlashSeconds).OnComplete(() => flash.FadeTo(1, FlashSeconds).Delay(Seconds - 2 * FlashSeconds));
        sitter.Y = -RiseHeight;
        sitter.MoveYTo(0, RiseSeconds);
        halo.Scale = new(SmallHaloScale);
        halo.ScaleTo(1, RiseSeconds);
        seasons.Fill = 0;
        Node.Change(0, 1, SeasonsSeconds, share => seasons.Fill = share).Delay(SeasonsAfterSeconds);
        Node.Change(0, Days, Seconds, days =>
        {
            PutInSky(sun, days);
            PutInSky(moon, days + 0.5f);
        }).SetEase(Ease.Linear);
    }

    /// <summary>Each day it rises on the left and sets on the right.</summary>
    static void PutInSky(Node light, float days)
    {
        var (height, across) = MathF.SinCos(days % 1 * MathF.PI);
        light.Position = SkyRadius * new Vector2(-across, height);
        light.Alpha = Math.Min(1, 3 * height);
    }

    double IGalleryScreen.ShowSeconds => 0.45;

    void IGalleryScreen.FillForGallery() => Play();
}
