/*
 * Shows a stat with its pending gain and animates the step to the new value. Init stores the
 * Config, decides whether a gain is worth showing and starts the matching clip. PlayIntro reveals
 * a widget that started hidden, and PlayAnimateDelta runs CountUp, which ends in SetTextToTarget.
 * The number comes from the stored Config throughout, which none of these steps changes, so a new
 * stat value needs a new Init.
 */
using System.Globalization;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A stat that counts up to its new value.</summary>
public sealed class StatLevelUpWidget : StatWidgetBaseController
{
    /// <summary>
    /// The numbers are indexes into clips, so both must keep the same order.
    /// </summary>
    public enum Anims
    {
        Idle = 0,
        Hidden = 1,
        Intro = 2,
        Pulse = 3,
        PulseLoop = 4,
        IdleFast = 5,
    }

    public sealed class Config
    {
        /// <summary>The end of the icon's name.</summary>
        public string IconPath = "";
        public string StatName = "";
        public int StatValue;
        public int StatDelta;
        public bool Upgradable;
        public bool StartHidden;
    }

    private static readonly string[] clips =
        ["StatWidgetIdle", "StatWidgetHidden", "StatWidgetIntro", "StatWidgetLevelUp", "StatWidgetLevelUpLoop", "StatWidgetIdleFast"];

    [Stored] private Image? _StatIcon = null;
    [Stored] private Label? _StatNameText = null;
    [Stored] private Label? _StatValueText = null;

    private Config _config = new();
    /// <summary>
    /// True only if the stat may be upgraded and the gain is above 0.
    /// </summary>
    private bool _upgradable;

    public void Init(Config config)
    {
        _config = config;
        _upgradable = config is { Upgradable: true, StatDelta: > 0 };
        SetInfo();
        // Hidden wins over the pulse; PlayIntro starts the pulse later.
        PlayAnim(config.StartHidden ? Anims.Hidden : _upgradable ? Anims.PulseLoop : Anims.Idle);
    }

    public void SetInfo()
    {
        SetStatName(_config.StatName);
        // A value of 100 with a gain of 12 reads "100 + 12", the gain in green. While the widget
        // starts hidden only 100 is set.
        SetStatValue(WithDelta(_config.StatValue, _upgradable && !_config.StartHidden));
        SetStatIcon(_config.IconPath);
    }

    public void PlayAnim(Anims anim, bool queued = false, Action? callback = null)
    {
        // Both pulses stand for a gain, so without one they become Idle.
        if (anim is Anims.Pulse or Anims.PulseLoop && _config.StatDelta < 1)
            anim = Anims.Idle;
        // A number outside the array falls back to the idle clip.
        PlayAnimationWithOptions(_Animation, clips.ElementAtOrDefault((int)anim) ?? clips[0], queued, callback);
    }

    public override void PlayIntro(Action? onComplete) => PlayAnim(Anims.Intro, callback: () =>
    {
        // Starts the follow-up clip before telling the caller, so a clip that the caller starts in
        // onComplete comes after it.
        PlayAnim(_upgradable ? Anims.Pulse : Anims.Idle);
        onComplete?.Invoke();
    });

    /// <param name="duration">In seconds.</param>
    public void PlayAnimateDelta(Action? onComplete, float duration)
    {
        // With nothing to count, the callback runs at once and the text stays.
        if (_config.StatDelta <= 0)
            onComplete?.Invoke();
        else
            Run(CountUp(duration)).Then(_ => onComplete?.Invoke());
    }

    public void SetTextToTarget()
    {
        SetStatValue(WithDelta(_config.StatValue + _config.StatDelta, _upgradable));
        PlayAnim(Anims.Idle);
    }

    public void SetStatName(string name) => _StatNameText.SafeSetText(name);

    public void SetStatValue(string value) => _StatValueText.SafeSetText(value);

    public void SetStatIcon(string icon) => _StatIcon?.Sprite = UIPrefabsManager.LoadSprite(Const.STAT_ICONS_DIR + "icon_stat_" + icon);

    private string WithDelta(int value, bool showDelta) =>
        value.ToString(CultureInfo.CurrentCulture) + (showDelta ? $"<color=green> + {_config.StatDelta}</color>" : "");

    private IEnumerator<Wait> CountUp(float duration)
    {
        int shown = 0;
        for (float time = 0; time <= duration;)
        {
            time += Clock.Delta;
            // The cast cuts off decimals, so 105.9 shows as 105.
            int value = (int)Ease.Lerp(_config.StatValue, _config.StatValue + _config.StatDelta, time / duration);
            // One sound for each change of the whole number, not for each frame. An empty id keeps
            // the count silent.
            if (value != shown && AudioBankProgressId != "")
                UISounds.Play(AudioBankProgressId);
            shown = value;
            SetStatValue(WithDelta(value, false));
            yield return Wait.Frame;
        }
        // Frames seldom end exactly on the duration: with steps of 0.4 and a duration of 1, the
        // last pass is at 1.2. This sets the exact final value and stops the pulse.
        SetTextToTarget();
    }
}
