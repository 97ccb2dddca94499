/*
 * Counts balances up and announces new items in one widget. AddInventoryNotification adds items to
 * a notice that is still queued or queues a new one, and the HasStarted flag in the config tells
 * it whether joining is still possible. When the notice plays, Show first trims the config to what
 * the player still has, then writes the starting balances and collects the gains in
 * _currencyUpdates. After the intro the gains start one after another, and the items follow.
 */
using System.Globalization;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows gains in soft, premium, arena and clan currency, and the arrival of items.</summary>
public sealed class CurrencyNotifier : BaseNotifier
{
    public sealed class Config : BaseConfig
    {
        /// <summary>
        /// A pair with equal values means no gain: the balance is shown but doesn't count up.
        /// </summary>
        public int OldSc, NewSc;
        public int OldHc, NewHc;
        public int OldPc, NewPc;
        public int OldGc, NewGc;
        public bool HasNewInventory;

        /// <summary>What is new in the bags, as far as it is known.</summary>
        public List<NewItem> NewItems = [];

        /// <summary>Its effects have begun, so it can't announce any further items.</summary>
        internal bool HasStarted;
    }

    /// <param name="ItemId">Tells whether the player still has it. Empty for what can't be used up so soon.</param>
    public readonly record struct NewItem(string Name, string ItemId = "");

    /// <summary>
    /// Without an Fx the counting begins at once; with one it waits until the effect lands.
    /// </summary>
    public sealed record CurrencyUpdate(Label Text, int OldValue, int NewValue, CurrencyFXNotifier? Fx);

    public const string ANIM_IN = "ClaimWidgetIntro2";
    public const string ANIM_OUT = "ClaimWidgetOutro2";

    private const float COUNT_SECONDS = 1;

    public float FxFlyTime = 0.6f;
    /// <summary>
    /// The gap between two starts, not between an end and a start. At 0.4 against a flight of 0.6
    /// seconds, the second effect leaves while the first has 0.2 seconds to go.
    /// </summary>
    public float FxIntervalTime = 0.4f;

    [Stored] private ClipPlayer _Anim = null!;
    [Stored] private ClipPlayer? _InventoryTextAnim = null;
    [Stored] private Label _ScText = null!, _HcText = null!, _PcText = null!, _GcText = null!;
    [Stored] private Label? _InventoryText = null;
    [Stored] private CurrencyFXNotifier? _FXSc = null, _FXHc = null, _FXPc = null, _FXGc = null, _FXInventory = null;

    private readonly List<CurrencyUpdate> _currencyUpdates = [];

    /// <param name="items">The new things. One alone is named.</param>
    public static void AddInventoryNotification(params IEnumerable<NewItem> items)
    {
        if (ServiceLocator.Get<GlobalNotifierManager>() is not { } notifiers)
        {
            LogManager.LogError("GlobalNotifierManager is null.");
            return;
        }

        // Joining a waiting notice saves the player a second widget in a row.
        if (notifiers.GetQueuedNotifierConfig<Config>(config => !config.HasStarted) is { } queued)
        {
            queued.HasNewInventory = true;
            queued.NewItems.AddRange(items);
            return;
        }

        var stat = ServiceLocator.Require<IUserStatProvider>().UserStat ?? new();
        var unchanged = new Config { HasNewInventory = true, NewItems = [.. items] };
        // Old and new are the same, so the widget shows the present balances and no counter runs.
        unchanged.OldSc = unchanged.NewSc = stat.SoftCurrency;
        unchanged.OldHc = unchanged.NewHc = stat.TotalPremiumCurrency;
        unchanged.OldPc = unchanged.NewPc = stat.PVPCurrency;
        unchanged.OldGc = unchanged.NewGc = stat.GuildCurrency;
        notifiers.AddNotification(new()
        {
            ModesToShow = [GameModeManager.GameModeType.HubMode, GameModeManager.GameModeType.CombatMode],
            Prefab = Const.CURRENCY_NOTIF_PREFAB,
            Config = unchanged,
        });
    }

    public override void PlayNotification(BaseConfig config) => Play<Config>(config, Show);

    // Stays in front of whatever joins its layer, but behind a talk: it would cover how to skip that.
    protected override void OnFrame()
    {
        if (Object.Parent is not { } layer)
            return;
        // Among four children the front place is index 3, and index 0 is the back.
        int place = DialogManager.IsPlaying ? 0 : layer.Children.Count - 1;
        if (Object.SiblingIndex != place)
            Object.SiblingIndex = place;
    }

    private IEnumerator<Wait> Show(Config config)
    {
        // Remembered before the trimming, which may clear the flag. A notice that was only about
        // items, all of them gone by now, can then end before its intro.
        bool hadItems = config.HasNewInventory;
        LeaveOutWhatIsGone(config);
        _currencyUpdates.Clear();
        ShowBalance(new(_ScText, config.OldSc, config.NewSc, _FXSc));
        ShowBalance(new(_HcText, config.OldHc, config.NewHc, _FXHc));
        ShowBalance(new(_PcText, config.OldPc, config.NewPc, _FXPc));
        ShowBalance(new(_GcText, config.OldGc, config.NewGc, _FXGc));
        if (_currencyUpdates.Count == 0 && hadItems && !config.HasNewInventory)
            yield break;
        yield return Wait.For(_Anim.Play(ANIM_IN, null));

        // Set after the intro, so items that arrive while it plays are still announced with this
        // notice.
        config.HasStarted = true;
        foreach (var update in _currencyUpdates)
        {
            CountUp(update);
            yield return Wait.Seconds(FxIntervalTime);
        }

        yield return config.HasNewInventory ? Wait.For(AnnounceItems(config.NewItems)) : Wait.Seconds(COUNT_SECONDS);
        yield return Wait.For(_Anim.Play(ANIM_OUT, null));
    }

    /// <summary>The notice may have waited while the player spent and used things.</summary>
    private static void LeaveOutWhatIsGone(Config config)
    {
        if (ServiceLocator.Get<IUserStatProvider>()?.UserStat is { } stat)
        {
            // A gain of 100 to 150 with 120 left counts from 100 to 120. With 80 left the new
            // value falls below the old one, and ShowBalance writes 80 without counting.
            config.NewSc = Math.Min(config.NewSc, stat.SoftCurrency);
            config.NewHc = Math.Min(config.NewHc, stat.TotalPremiumCurrency);
            config.NewPc = Math.Min(config.NewPc, stat.PVPCurrency);
            config.NewGc = Math.Min(config.NewGc, stat.GuildCurrency);
        }
        int gone = config.NewItems.RemoveAll(item => item.ItemId != "" && ServiceLocator.Require<InventoryManager>().GetQuantity(item.ItemId) == 0);
        // The list may have been empty from the start, for items whose names aren't known. The
        // notice then stays, so an empty list alone isn't enough to cancel it.
        if (gone > 0 && config.NewItems.Count == 0)
            config.HasNewInventory = false;
    }

    private void ShowBalance(CurrencyUpdate update)
    {
        // The smaller value is the starting point of a gain, and after a loss it is the balance to
        // show.
        update.Text.Text = Math.Min(update.OldValue, update.NewValue).ToString("N0", CultureInfo.CurrentCulture);
        if (update.OldValue < update.NewValue)
            _currencyUpdates.Add(update);
    }

    private void CountUp(CurrencyUpdate update)
    {
        // Run doesn't hold up the caller, so flights can overlap. Count is passed as the callback
        // for the landing, which makes the number move when the effect reaches it.
        if (update.Fx == null)
            Count();
        else
            Run(update.Fx.Play(CurrencyFXNotifier.StartPoint, FxFlyTime, Count));

        void Count() => update.Text.Animate(update.OldValue, update.NewValue, null, COUNT_SECONDS);
    }

    private IEnumerator<Wait> AnnounceItems(List<NewItem> items)
    {
        // Matches exactly one item. With none or several the label keeps the text that it has.
        if (items is [var only])
            _InventoryText?.Text = only.Name;
        if (_FXInventory != null)
            yield return Wait.For(_FXInventory.Play(CurrencyFXNotifier.StartPoint, FxFlyTime, null));
        UISounds.Play("ui_reward");
        if (_InventoryTextAnim == null)
            yield break;

        _InventoryTextAnim.Object.Active = true;
        // Plays the first clip, whatever its name, so the player needs at least one.
        yield return Wait.For(_InventoryTextAnim.Play(_InventoryTextAnim.Clips[0].Name, null));
    }
}
