/*
 * Fills a portrait from its configuration and runs the timer of a support hero. Init stores the
 * actor, the configuration and the selection callback, which the pointer and state code relies on,
 * and then sets up the child widgets. OnSimTick passes each simulation tick to the health bar and
 * counts the support time down while the actor is active.
 */
using Brask.Client.Gamedata;
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Sarvik.UI;

/// <summary>A party member's portrait, which makes the hero the leader, or the button that calls the support hero.</summary>
public sealed partial class CombatHudPortrait : UIComponentBase
{
    private const float SkillBannerSeconds = 2;
    private const int DefaultSupportLifespanMs = 30000;
    /// <summary>
    /// Portraits with an index of 0 to 3 get number keys; higher ones get an empty key list.
    /// </summary>
    private const int NumberedHeroes = 4;

    public HealthBarBaseController? HealthBar;

    [Stored] private CharacterInfoWidget _CharacterWidget = null!;
    [Stored] private CombatHudSkillTimer? _SkillTimer = null;
    [Stored] private CombatHudManaWidget? _ManaWidget = null;
    [Stored] private SceneObject? _TimerContainer = null;
    [Stored] private Label? _TimerText = null;
    [Stored] private HudKey? _Key = null;

    private Config? _config;
    private Action<int>? _onPortraitSelected;

    /// <summary>The milliseconds that the support hero has left.</summary>
    private int _currentTimer;

    public CombatActor? Actor { get; private set; }
    public bool IsInit => _config != null;

    /// <param name="onSelected">Gets the configuration's index.</param>
    public void Init(CombatActor actor, Config config, Action<int> onSelected)
    {
        Actor = actor;
        _config = config;
        _onPortraitSelected = onSelected;
        _CharacterWidget.Init(new() { MercenaryData = config.MercenaryData, Level = config.Level, Rarity = config.Rarity });
        _CharacterWidget.SetLevelText(config.Level);
        _CharacterWidget.SetNameText(GetCaption(config));
        _SkillTimer?.Init();
        // No skills are passed, so the cheapest cost becomes 0 and low mana doesn't make this bar
        // look empty.
        _ManaWidget?.Init(actor, null);
        // Missing registers compare as false, which hides the bar just as a maximum of 0 does.
        _ManaWidget.SafeSetActive(actor.MercReg?.ManaMax > 0);
        // The index is added to the first key of each row, so index 2 gets the 3 of the number row
        // and of the number pad. The support button's key is left as it is.
        if (!config.Support)
            _Key?.Bind(config is { IsSelectable: true, Index: < NumberedHeroes } ? [Key.One + config.Index, Key.Pad1 + config.Index] : []);
        if (actor.MercReg?.AIType == AITypes.ALLY_SUPPORT)
            StartSupportTimer();
        // This only shows the pose and leaves CurrentState alone. It needs _config, which decides
        // between the normal and the support clip.
        if (!config.IsSelectable)
            PlayIdle();
    }

    public void ShowSkill(SimSkillData skillData) => _SkillTimer?.StartTimer(skillData, null, 0, SkillBannerSeconds);

    public void UpdateMana() => _ManaWidget?.UpdateManaAvailable();

    public void OnSimTick()
    {
        HealthBar?.OnSimTick();
        // Time stands still while the actor is inactive or has no registers.
        if (_currentTimer <= 0 || Actor?.MercReg is not { Active: true } registers)
            return;
        int shownSeconds = _currentTimer / 1000;
        _currentTimer -= registers.Sim.MsPerTick;
        // The label changes only with the whole second, rounded down. At 50 ms per tick, 30000
        // becomes 29950 and the text goes from 30 to 29, then stays for the next 19 ticks.
        if (_currentTimer / 1000 != shownSeconds)
            ShowTimer();
    }

    /// <summary>Heroes go by their first name here, as the plate has no room for more, or by the name that the player has given them.</summary>
    private string GetCaption(Config config)
    {
        // A name given by the player is used whole, without shortening or the text for calling
        // support.
        if (config.CustomName != "")
            return config.CustomName;
        string name = LocalizeText(config.MercenaryData?.LocalizationName ?? "");
        // Cuts at the first space or comma, so "Anna, the Bold" becomes "Anna"; a single word
        // stays whole.
        if (config.IsSelectable)
            name = name.Split(' ', ',')[0];
        return config.Support ? LocalizeText("ID_HUD_CALL_SUPPORT", name) : name;
    }

    private void StartSupportTimer()
    {
        // The default of 30 seconds applies when there is no simulation or the constant is not a
        // whole number.
        _currentTimer = int.TryParse(CurrentBattle.Sim?.GameDataProvider.GetConstant("support_merc_lifespan"), out int ms) ? ms : DefaultSupportLifespanMs;
        _TimerContainer.SafeSetActive(true);
        ShowTimer();
    }

    private void ShowTimer() => _TimerText?.Text = _config is { Support: true }
        ? LocalizeText("ID_HUD_SUPPORT_STAYS", _currentTimer / 1000)
        : $"{Const.INLINE_ICON_TIME}{_currentTimer / 1000}s";

    public sealed class Config
    {
        public MercenaryData? MercenaryData;

        /// <summary>Empty while the hero has its own name.</summary>
        public string CustomName = "";
        public int Level;
        public int Rarity;
        public int Index;
        public bool IsSelectable = true;

        /// <summary>It is the button that calls the support hero.</summary>
        public bool Support;
    }
}
