using System.Numerics;
using Brask.Pellam;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Sarvik.CombatMode;
using static Brask.Simulation.SimMercAgentRegisters;
using static Brask.Simulation.SimMercenaryData;
using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Gameplay.Combat;

// The floating texts. Damage numbers show at once; everything else is queued for each actor, so that it doesn't overlap.
public sealed partial class CombatHudManager
{
    public const string ModeNameCallout = Const.COMBAT_CALLOUTS_DIR + "NamesButtonsCallout";
    public const string SiegeCallout = Const.COMBAT_CALLOUTS_DIR + "SiegeCallout";
    private const string HealCallout = Const.COMBAT_CALLOUTS_DIR + "DamageHealCalloutNormal";
    private const string MissCallout = Const.COMBAT_CALLOUTS_DIR + "DamageMiss";
    private const string CleanseCallout = Const.COMBAT_CALLOUTS_DIR + "CleanseCallout";
    private const string CurrencyCallout = Const.COMBAT_CALLOUTS_DIR + "SoftCurrencyCallout";
    private const string BuffCallout = Const.COMBAT_CALLOUTS_DIR + "BuffStatus";
    private const string DebuffCallout = Const.COMBAT_CALLOUTS_DIR + "DebuffStatus";
    private const string StatusCallout = Const.COMBAT_CALLOUTS_DIR + "DamageStatus";

    /// <summary>Two ticks: within them the same blow may still hit somebody else.</summary>
    private const float MissDelaySeconds = 0.07f;
    private const float HealSeconds = 0.33f, StatusSeconds = 0.5f, CurrencyDelaySeconds = 2;
    private const int DefaultCurrencyDrops = 100;

    /// <summary>A number that begins higher rises behind the mission's plate, or the boss's bar and skill. From the upper edge, in UI units.</summary>
    private const float MissionHeight = 105, BossHeight = 165;

    /// <summary>A word that stands lower lies behind the mana bar or out of view. From the lower edge, in UI units.</summary>
    private const float ManaHeight = 70;

    private static readonly string[] enemyDamageCallouts = GetSizes("DamageEnemyCallout");
    private static readonly string[] criticalDamageCallouts = GetSizes("DamageEnemyCritCallout");
    private static readonly string[] playerDamageCallouts = GetSizes("DamagePlayerCallout");

    /// <summary>Small beside every number, so that the number is read first.</summary>
    private static readonly Dictionary<AffinityTypes, string> affinityIcons = Enum.GetValues<AffinityTypes>()
        .Where(affinity => AffinityInfoWidget.GetStatusStringForAffinity(affinity) != null)
        .ToDictionary(affinity => affinity, affinity => $"<size=20>{AffinityInfoWidget.GetStatusStringForAffinity(affinity)}</size>");

    private readonly Dictionary<CombatActor, List<CombatCalloutInfo>> queuedActorCallouts = [];
    private readonly CalloutPlaces places = new();

    /// <summary>When a basic attack of the leader last hit somebody.</summary>
    private int lastBlowTick;

    /// <summary>The coins still to be shown over fallen enemies. They are only for show.</summary>
    private int levelCurrencyDrops;

    private static float HalfView => (WindowsManager.Instance?.ViewSize.Y ?? 0) / 2;

    /// <summary>How far damage numbers scatter to each side and upwards, in world units.</summary>
    public float DamageCalloutRandom { get; private set; } = 0.5f;

    public void ShowStatusCallout(CombatActor actor, string calloutText, string assetPath, bool healthStatus)
    {
        if (HudVisible)
            GetQueue(actor).Add(new(assetPath, calloutText, healthStatus));
    }

    /// <param name="aiType">Of the agent that was hit.</param>
    public void ShowHealthCallout(SimEvent.AdjustHealthInfo? adjustHealthInfo, AITypes aiType)
    {
        if (adjustHealthInfo is not { } change || !HudVisible || battle.ActorManager.GetActorByAgentID(change.targetAgentID) is not { } actor)
            return;

        string? icon = affinityIcons.GetValueOrDefault(change.affinityType);
        if (change.amount > 0)
        {
            ShowStatusCallout(actor, $"{icon}+{change.amount:N0}", HealCallout, healthStatus: true);
            return;
        }

        string[] sizes = aiType is AITypes.LEADER or AITypes.ALLY ? playerDamageCallouts : change.critical ? criticalDamageCallouts : enemyDamageCallouts;
        if (Open($"{icon}{-change.amount:N0}", sizes[Math.Sign(change.affinityAdjust) + 1]) is { } callout)
            ShowAt(FindNumberPlace(actor, callout.TextSize), callout);
    }

    public void ShowLootCallout(CombatActor actor, string calloutText, string assetPath, float waitTime)
    {
        var agent = actor.Agent;
        Later(waitTime, () =>
        {
            // Meanwhile the actor may have gone through the pool to another agent.
            if (actor.Agent == agent)
                ShowStatusCallout(actor, calloutText, assetPath, healthStatus: false);
        });
    }

    /// <summary>
    /// How high what floats over a fighter may stand. Where the plates at the top would cover it, it stands lower on him, but not below
    /// his feet: what belongs to a foe out of view stays out of view.
    /// </summary>
    public float GetHighestPlace(CombatActor actor)
    {
        float top = HalfView - (HudController?.BossHealthBar.IsVisible == true ? BossHeight : MissionHeight);
        return Math.Max(top, SarvikCameraManager.WorldToUIRect(actor.Transform.WorldPosition).Y);
    }

    /// <summary>Above the health bar, which would cover it.</summary>
    private Vector2 FindNumberPlace(CombatActor actor, Vector2 size)
    {
        var point = actor.GetHealthCalloutPosition();
        var aside = (SarvikCameraManager.RenderCam?.Transform.Right ?? Vector3.UnitX) * DamageCalloutRandom;
        var middle = SarvikCameraManager.WorldToUIRect(point);
        float spread = SarvikCameraManager.WorldToUIRect(point + aside).X - middle.X;

        float highest = GetHighestPlace(actor);
        return GetPlaces().ForNumber(middle with { Y = Math.Min(middle.Y, highest) }, spread, highest, size);
    }

    /// <summary>At the feet, where it covers neither face nor numbers, or higher on the fighter where these are out of view.</summary>
    private Vector2 FindWordPlace(CombatActor actor, Vector2 size)
    {
        var feet = SarvikCameraManager.WorldToUIRect(actor.GetStatusCalloutPosition());
        float lowest = Math.Min(ManaHeight - HalfView, SarvikCameraManager.WorldToUIRect(actor.GetHealthBarPosition()).Y);
        return GetPlaces().ForWord(feet with { Y = Math.Max(feet.Y, lowest) }, lowest, size);
    }

    /// <summary>Knows where the health bars are now.</summary>
    private CalloutPlaces GetPlaces()
    {
        places.HealthBars.Clear();
        HudController?.GetFloatingBars(places.HealthBars);
        return places;
    }

    private static string[] GetSizes(string name) =>
        [Const.COMBAT_CALLOUTS_DIR + name + "Small", Const.COMBAT_CALLOUTS_DIR + name + "Normal", Const.COMBAT_CALLOUTS_DIR + name + "Large"];

    private static void CreatePools(int size, params string[] paths)
    {
        // A level that is played again at once still has them.
        foreach (string path in paths.Where(path => !ScenePoolManager.HasPool(Const.UI_BUNDLE + path)))
            ScenePoolManager.InitPool(Const.UI_BUNDLE + path, size);
    }

    private static BaseCalloutController? Open(string text, string path)
    {
        GlobalCalloutsController.SetCanvasLayerOverride(UILayer.BATTLE);
        var callout = GlobalCalloutsController.OpenCallout(path);
        callout?.Text = text;
        return callout;
    }

    /// <param name="place">In UI units from the middle of the view.</param>
    private static void ShowAt(Vector2 place, BaseCalloutController callout)
    {
        callout.RectTransform.Position = place;
        GlobalCalloutsController.ShowCallout(callout);
    }

    private void InitCallouts(CombatModeConfig config)
    {
        var firstStarReward = Gamedata.ChapterLevels.FindByPK(config.LevelDataID)?.GetStarReward(0);
        // Tests of the own castle and arena fights pay no coins.
        levelCurrencyDrops = config.IsCastleTest || config.CombatModeType == CombatModeTypes.COLISEUM_APVP ? 0
            : firstStarReward?.Find(reward => reward.Key == "sc")?.GetValue() ?? DefaultCurrencyDrops;
        DamageCalloutRandom = Gamedata.Constants.GetFloatConstant("damage_callout_random", DamageCalloutRandom);

        CreatePools(8, enemyDamageCallouts);
        CreatePools(5, [.. playerDamageCallouts, StatusCallout, BuffCallout, DebuffCallout, HealCallout]);
        CreatePools(4, CurrencyCallout);
        CreatePools(3, [.. criticalDamageCallouts, ModeNameCallout, MissCallout]);
        CreatePools(2, CleanseCallout);
        if (config.CombatModeType == CombatModeTypes.SIEGE)
            CreatePools(1, SiegeCallout);
    }

    private void UpdateCallouts()
    {
        foreach (var (actor, queue) in queuedActorCallouts)
        {
            if (queue is [{ started: true } shown, ..] && Clock.Now >= shown.endTime)
                queue.RemoveAt(0);
            if (queue.Count == 0 || actor.Live() == null)
            {
                queuedActorCallouts.Remove(actor);
            }
            else if (queue[0] is { started: false } next && Clock.Now >= next.startTime)
            {
                next.started = true;
                next.endTime = Clock.Now + (next.healthStatus ? HealSeconds : StatusSeconds);
                if (Open(next.calloutText, next.prefabPath) is { } callout)
                    ShowAt(next.healthStatus ? FindNumberPlace(actor, callout.TextSize) : FindWordPlace(actor, callout.TextSize), callout);
            }
        }
    }

    private List<CombatCalloutInfo> GetQueue(CombatActor actor)
    {
        if (!queuedActorCallouts.TryGetValue(actor, out var queue))
            queuedActorCallouts[actor] = queue = [];
        return queue;
    }

    private void DropCallouts(CombatActor actor) => queuedActorCallouts.Remove(actor);

    /// <summary>Goes before the statuses that wait: later, the next blow may have hit.</summary>
    private void ShowMiss(CombatActor actor, string textId)
    {
        string text = Texts.Localize(textId);
        if (!HudVisible || IsSaid(actor, text))
            return;
        var queue = GetQueue(actor);
        int place = queue.Count;
        while (place > 0 && queue[place - 1] is { started: false, prefabPath: not MissCallout })
            place--;
        queue.Insert(place, new(MissCallout, text, healthStatus: false) { startTime = Clock.Now + MissDelaySeconds });
    }

    /// <summary>A blow that hits one foe is no miss, though it doesn't reach the one behind him.</summary>
    private void TakeBackMiss(CombatActor leader)
    {
        lastBlowTick = CurrentBattle.Tick;
        if (!queuedActorCallouts.TryGetValue(leader, out var queue))
            return;
        string text = Texts.Localize("ID_BATTLE_MISS");
        for (int i = queue.Count - 1; i >= 0; i--)
            if (queue[i] is { started: false } callout && callout.calloutText == text)
                queue.RemoveAt(i);
    }

    /// <summary>One word is enough for several quick blows that miss, or a skill that slows a fighter twice.</summary>
    private bool IsSaid(CombatActor actor, string text)
    {
        if (queuedActorCallouts.TryGetValue(actor, out var queue))
            foreach (var queued in queue)
                if (queued.calloutText == text)
                    return true;
        return false;
    }

    private void OnStatusAdded(CombatActor actor, SimEvent.PropertyEffectInfo effect)
    {
        if (Gamedata.StatusEffectTypes.FindByPK(effect.statusEffectDataID) is not { } status)
            return;

        bool isHarmful = effect.effectType is EffectTypes.DEBUFF or EffectTypes.DOT;
        string icon = status.GetInlineIcon() + (!status.ShowArrow ? "" : isHarmful ? Const.INLINE_ICON_ARROW_DOWN : Const.INLINE_ICON_ARROW_UP);
        string path = isHarmful ? DebuffCallout : effect.effectType is EffectTypes.BUFF or EffectTypes.HOT ? BuffCallout : StatusCallout;
        HudController?.GetHealthBar(actor)?.AddStatus(icon, effect.duration, effect.startTick);

        string text = icon + Texts.Localize(status.LocalizationName);
        if (!IsSaid(actor, text))
            ShowStatusCallout(actor, text, path, healthStatus: false);
    }

    private void OnStatusExpired(CombatActor actor, SimEvent.PropertyEffectInfo effect)
    {
        if (Gamedata.StatusEffectTypes.FindByPK(effect.statusEffectDataID) is { } status)
            HudController?.GetHealthBar(actor)?.RemoveStatus(status.GetInlineIcon(), effect.startTick);
    }

    private void ShowCurrencyDrop(CombatActor enemy)
    {
        if (levelCurrencyDrops < 1)
            return;
        int portion = Rand.Range(1, Math.Max(2, levelCurrencyDrops / 10));
        levelCurrencyDrops -= portion;
        ShowLootCallout(enemy, $"{Const.INLINE_ICON_SOFTCURRENCY} ×{portion}", CurrencyCallout, CurrencyDelaySeconds);
    }
}
