using System.Globalization;

namespace Shanmen.Game;

/// <summary>Writes the frames of a second into the label beside it.</summary>
public sealed class ShowFPS : Component
{
    double m_lastInterval;
    int m_frames;

    /// <summary>Seconds between two readings.</summary>
    public float Update_Interval { get; set; } = 0.5f;

    protected override void Start() => m_lastInterval = App.Clock.RealTime;

    protected override void Step()
    {
        m_frames++;
        var now = App.Clock.RealTime;
        if (now <= m_lastInterval + Update_Interval) return;
        Get<Label>()!.Text = string.Create(CultureInfo.InvariantCulture, $"FPS:{m_frames / (now - m_lastInterval):F2}");
        m_frames = 0;
        m_lastInterval = now;
    }
}
