/*
 * Plays the gain as one coroutine: the old level and progress are set, the intro and the effect's
 * flight run, and then the gauge fills. On a level-up it fills to the top, starts again at 0 under
 * the new level and goes on to the new progress. Progress is a share from the experience table,
 * computed by GetProgress.
 */
using System.Globalization;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows the experience that the player has gained, in a gauge around the level.</summary>
public sealed class PlayerXPNotifier : BaseNotifier
{
    /// <summary>Experience counts from the start of the level.</summary>
    public sealed class Config : BaseConfig
    {
        public int OldLevel;
        public int NewLevel;
        public int OldXp;
        public int NewXp;
    }

    public const string ANIM_IN = "PlayerXpWidgetIntro";
    public const string ANIM_OUT = "PlayerXpWidgetOutro";

    public float FillSeconds = 1;
    public float fxFlyTime = 0.7f;

    [Stored] private ClipPlayer _Anim = null!;
    [Stored] private Label _GainedText = null!;
    [Stored] private Label _LevelText = null!;
    [Stored] private Image _Gauge = null!;
    [Stored] private CurrencyFXNotifier _Fx = null!;

    public override void PlayNotification(BaseConfig config) => Play<Config>(config, Show);

    private IEnumerator<Wait> Show(Config config)
    {
        ShowLevel(config.OldLevel, GetProgress(config.OldLevel, config.OldXp));
        _GainedText.Text = LocalizeText("ID_PLAYER_XP_GAINED", GetGainedXp(config));
        yield return Wait.For(_Anim.Play(ANIM_IN, null));
        yield return Wait.For(_Fx.Play(CurrencyFXNotifier.StartPoint, fxFlyTime, null));

        // The gauge turns once, however many levels were gained.
        if (config.NewLevel > config.OldLevel)
        {
            UISounds.Play("ui_levelup");
            yield return Wait.For(FillTo(1));
            ShowLevel(config.NewLevel, 0);
        }

        yield return Wait.For(FillTo(GetProgress(config.NewLevel, config.NewXp)));
        yield return Wait.For(_Anim.Play(ANIM_OUT, null));
    }

    private void ShowLevel(int level, float progress)
    {
        _LevelText.Text = level.ToString(CultureInfo.InvariantCulture);
        _Gauge.Amount = progress;
    }

    /// <summary>
    /// The table is asked for the next level, since its entry holds what is needed to get there
    /// from this one.
    /// </summary>
    private int GetXpToLeave(int level) => Gamedata.PlayerExperience.GetRequiredXpForLevel(level + 1);

    /// <summary>
    /// From level 3 with 40 to level 5 with 20, where leaving 3 takes 100 and leaving 4 takes 150,
    /// the gain is 250 - 40 + 20 = 230. On the same level the sum is 0, which leaves new minus old.
    /// Range throws on a negative count, hence the Max.
    /// </summary>
    private int GetGainedXp(Config config) =>
        Enumerable.Range(config.OldLevel, Math.Max(0, config.NewLevel - config.OldLevel)).Sum(GetXpToLeave) - config.OldXp + config.NewXp;

    /// <summary>
    /// The cast keeps the fraction: 40 of 100 gives 0.4, where whole numbers would give 0. A
    /// requirement of 0 or less is never divided by; the gauge is then full at the highest level
    /// and empty below it.
    /// </summary>
    private float GetProgress(int level, int xp) =>
        GetXpToLeave(level) is > 0 and int required ? (float)xp / required
        : level >= Gamedata.PlayerExperience.GetMaxLevel() ? 1
        : 0;

    private Tween FillTo(float target) => Tween.Number(Object, _Gauge.Amount, target, FillSeconds, amount =>
    {
        // The sound follows real movement, so a fill that ends where it began stays silent.
        if (amount != _Gauge.Amount)
            UISounds.Play("ui_progress");
        _Gauge.Amount = amount;
    });
}
