using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A status effect's icon, which is covered more and more as the effect runs out. Times are in simulation ticks.</summary>
public sealed class StatusEffectInfoWidget : UIComponentBase
{
    [Stored] private Label _StatusText = null!;
    [Stored] private Image? _CooldownImage = null;

    public string Icon => _StatusText.Text;
    public int StartTick { get; private set; }
    public float TimeRemaining { get; private set; }
    public float Duration { get; private set; }

    /// <summary>It stays until it is cleared.</summary>
    public bool Persistent { get; private set; }

    public bool IsShown() => Persistent || TimeRemaining > 0;

    public Config GetConfig() => new(Icon, Duration, StartTick, TimeRemaining);

    public void Init(Config config)
    {
        (_StatusText.Text, Duration, StartTick, TimeRemaining) = config;
        Persistent = TimeRemaining <= 0;
        Object.Active = true;
        UpdateDisplay();
    }

    public void Clear()
    {
        Object.Active = Persistent = false;
        TimeRemaining = Duration = 0;
    }

    public void UpdateDisplay() => _CooldownImage?.Amount = Persistent ? 0 : 1 - Math.Clamp(TimeRemaining / Duration, 0, 1);

    public void OnSimTick()
    {
        if (TimeRemaining <= 0)
            return;
        if (--TimeRemaining > 0)
            UpdateDisplay();
        else
            Clear();
    }

    /// <param name="Icon">Sprite tags.</param>
    /// <param name="TimeRemaining">0 for a persistent status.</param>
    public sealed record Config(string Icon, float Duration, int StartTick, float TimeRemaining);
}
