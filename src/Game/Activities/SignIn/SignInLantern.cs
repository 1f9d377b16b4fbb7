namespace Shanmen.Game.Activities;

/// <summary>The gift of one day. Today's lantern sways; one that was signed for has gone out.</summary>
public sealed class SignInLantern : Component
{
    const float SwayDegrees = 3, SwaySeconds = 1.2f;

    [Node] Label day, count, name;
    [Node] Image icon;
    [Node] Node lantern, signed, due;

    public void Fill(Sign row, bool isSigned, bool isDue)
    {
        day.Text = $"第{row.SignID}天";
        name.Text = row.Name;
        count.Text = $"{row.GetCount}";
        icon.Sprite = "StorePanel/" + row.icon;
        signed.Active = isSigned;
        due.Active = isDue;
        lantern.KillTweens();
        lantern.Rotation = isDue ? -SwayDegrees : 0;
        if (isDue) lantern.TurnTo(SwayDegrees, SwaySeconds).SetEase(Ease.InOutSine).Endless(Loop.Return);
    }
}
