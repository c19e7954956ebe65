using System.Globalization;

namespace Yunfan.Game;

/// <summary>A number that rolls to its new value, and pulses on the way when it should be noticed.</summary>
public sealed class TextDance : Component
{
    public enum TextType { Normal = 0, English = 1, Chinese = 2, BattleTimer = 3, Short = 4, Count = 5 }

    const float PulseScale = 1.4f;

    /// <summary>The label on the same node when not set.</summary>
    public Label m_text;
    public TextType m_type;

    long m_begin, m_end;
    float m_localtime, m_totaltime, m_DanceInterval;

    /// <summary>Where the number is going.</summary>
    public long Value { get; private set; }
    /// <summary>What it shows now.</summary>
    public long m_current { get; private set; }
    public bool m_bPlaying { get; private set; }

    public void SetTextComponent(Label textComponent) => m_text = textComponent;

    /// <summary>Shows the number at once.</summary>
    public void Init(long num)
    {
        Stop();
        SetNumImpl(num);
    }

    /// <summary>Rolls to the number in this time, after a delay, with so many pulses.</summary>
    public void SetNum(long num, float total_time = 0, float delay = 0, int danceTimes = 0)
    {
        Value = num;
        if (total_time <= 0)
        {
            Init(num);
            return;
        }
        Stop();
        m_begin = m_current;
        m_end = num;
        m_localtime = -delay;
        m_totaltime = total_time;
        m_bPlaying = true;
        m_DanceInterval = danceTimes > 0 ? total_time / danceTimes : 0;
    }

    void Stop()
    {
        if (m_bPlaying && m_DanceInterval > 0) Node.LocalScale = System.Numerics.Vector3.One;
        m_bPlaying = false;
    }

    protected override void OnFrame()
    {
        if (!m_bPlaying) return;
        if (m_DanceInterval > 0)
        {
            float beat = m_localtime / m_DanceInterval;
            Node.LocalScale = new(1 + (PulseScale - 1) * MathF.Sin((beat - MathF.Floor(beat)) * MathF.PI));
        }
        float part = Math.Clamp(m_localtime / m_totaltime, 0, 1);
        SetNumImpl(m_begin + (long)((m_end - m_begin) * (double)part));
        m_localtime += Clock.Delta;
        if (m_localtime <= m_totaltime) return;
        Stop();
        SetNumImpl(m_end);
    }

    /// <summary>Shows a number in the component's own form.</summary>
    public void SetNumImpl(long num)
    {
        m_current = num;
        m_text ??= Get<Label>();
        if (m_text) m_text.Text = Format(num, m_type);
    }

    public static string Format(long num, TextType type) => type switch
    {
        TextType.English => num.ToString("N0", CultureInfo.InvariantCulture),
        TextType.Chinese => Chinese(num),
        TextType.Short => NumberUtil.Short(num),
        TextType.Count => BasePropItem.CountText(num),
        TextType.BattleTimer => Part(num / 3600, "小时") + Part(num % 3600 / 60, "分钟") + Part(num % 60, "秒"),
        _ => num.ToString(CultureInfo.InvariantCulture),
    };

    static string Chinese(long num)
    {
        var text = new System.Text.StringBuilder();
        NumberUtil.NumberToStringF3(text, num, -1, false);
        return text.ToString();
    }

    static string Part(long number, string unit) => number >= 1 ? number + unit : "";
}
