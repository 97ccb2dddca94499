/*
 * Keeps the aiming state of one actor's skill and shows it with ground shapes parented to that
 * actor. The constructor loads the shapes hidden and SimInit chooses which one to use; until then
 * Shape is null and LateUpdate does nothing. The placement calls store the aim and switch the
 * shape on or off, while LateUpdate moves, colours, highlights and fades it. Deactivate ends an
 * aim with a fade, HideProxy at once.
 */
using System.Numerics;
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Sarvik.UI;

/// <summary>Draws on the ground where one cast of a skill will land, while the player aims it or an enemy announces it.</summary>
public sealed partial class CombatHudSkillProxy
{
    /// <summary>
    /// At 2.5 a fade takes 0.4 seconds of scaled time.
    /// </summary>
    private const float FadesPerSecond = 2.5f;

    private readonly SkillProxyInfo _skillProxy;
    /// <summary>
    /// Set by every new aim and cleared only by Deactivate; HideProxy leaves it as it is.
    /// </summary>
    private bool _active;

    /// <summary>Falls from 1 to 0 while the indicator fades out.</summary>
    private float _hideTimer;
    private bool _validPlacement = true;
    /// <summary>
    /// Heeded only by UpdateWorldPlacement; UpdatePlacement shows the shape regardless.
    /// </summary>
    private bool _visible = true;

    public CombatHudSkillProxy(CombatActor actor, SimSkillData skillData)
    {
        var gamedata = CurrentBattle.Gamedata!;
        // An effect ID without data yields null, which matches none of the four flags.
        var targetTypes = skillData.PropEffectID.Select(id => gamedata.PropertyEffects.FindByPK(id)?.TargetType).ToHashSet();
        _skillProxy = new(actor, skillData, gamedata.SkillPatterns.FindByPK(skillData.PatternID))
        {
            TargetSelf = targetTypes.Contains(TargetTypes.SELF),
            TargetFriend = targetTypes.Contains(TargetTypes.FRIENDLY),
            TargetEnemy = targetTypes.Contains(TargetTypes.ENEMY),
            TargetFriendExcludeSelf = targetTypes.Contains(TargetTypes.FRIENDLY_EXCLUDE_SELF),
        };
        if (_skillProxy.SkillPatternData is { } pattern)
            LoadShapes(pattern);
    }

    /// <summary>The actors that the shape covers and highlights.</summary>
    public IReadOnlyList<CombatActor> Targets => _skillProxy.TargetList;

    /// <summary>Null if the skill has no pattern.</summary>
    public AimShape? Shape => _skillProxy.PatternGob.Live();

    private bool IsPlayers => _skillProxy.Actor.MercReg?.Team == SimAgentController.PLAYER_TEAM;

    public void SimInit(SimAgent agent)
    {
        bool isEnemy = agent.Registers.Team != SimAgentController.PLAYER_TEAM;
        // An enemy whose pattern has no boss shape falls back to the standard one.
        _skillProxy.PatternGob = (isEnemy ? _skillProxy.BossPatternGob : null) ?? _skillProxy.StandardPatternGob;
        UpdateColor();
    }

    /// <summary>In simulation units.</summary>
    public int GetPatternRange() => _skillProxy.SkillPatternData?.Range ?? 0;

    /// <summary>
    /// Within a team, TargetFriend covers everyone including the caster; without it the caster and
    /// the allies each need their own flag. A skill with only TargetFriendExcludeSelf thus accepts
    /// an ally but neither the caster nor an opponent.
    /// </summary>
    public bool IsValidSkillTarget(SimAgent own, SimAgent tested) => own.Registers.Team != tested.Registers.Team
        ? _skillProxy.TargetEnemy
        : _skillProxy.TargetFriend || (own.AgentID == tested.AgentID ? _skillProxy.TargetSelf : _skillProxy.TargetFriendExcludeSelf);

    /// <summary>
    /// Doesn't show the shape; that takes an UpdatePlacement with showPreview. The zero offset
    /// makes the aim follow the caster's facing.
    /// </summary>
    public void BeginPlacement()
    {
        StopHighlights();
        UpdatePosition(Vector3.Zero);
    }

    /// <param name="offset">From the caster, in world units.</param>
    public void UpdatePlacement(Vector3 offset, bool showPreview, bool valid)
    {
        Shape.SafeSetActive(showPreview);
        _validPlacement = valid;
        UpdatePosition(offset);
    }

    /// <summary>
    /// Zeroing the timer also stops a running fade, so a new aim appears at full strength.
    /// </summary>
    public void UpdatePosition(Vector3 offset) => (_active, _hideTimer, _skillProxy.LocalPosition) = (true, 0, offset);

    public void UpdateWorldPlacement(Vector3 worldPosition, bool showPreview)
    {
        // Refreshed first because the offset is measured from it. LateUpdate moves the base along
        // with the caster, so the aim drifts until the next call: caster at 2 and target at 7
        // store 5, and a caster who walks on to 3 aims at 8.
        _skillProxy.BasePosition = _skillProxy.Actor.Transform.WorldPosition;
        UpdatePlacement(worldPosition - _skillProxy.BasePosition, showPreview && _visible, valid: true);
    }

    /// <summary>Starts the fade-out.</summary>
    public void Deactivate()
    {
        // A repeated call would otherwise set the timer back to 1 and restart the fade.
        if (!_active)
            return;
        StopHighlights();
        (_active, _hideTimer) = (false, 1);
    }

    public void CancelPlacement() => HideProxy();

    /// <summary>
    /// Turning visibility on shows nothing by itself; the shape returns with the next
    /// UpdateWorldPlacement that asks for a preview.
    /// </summary>
    public void SetVisibility(bool visible)
    {
        _visible = visible;
        if (!visible)
            HideProxy();
    }

    public void HideProxy()
    {
        Shape.SafeSetActive(false);
        _skillProxy.RangeGob.SafeSetActive(false);
        StopHighlights();
    }

    public void UpdateColor()
    {
        if (Shape == null || (IsPlayers ? UIColorsHelper.PlayerColors : UIColorsHelper.OpponentColors) is not { } colors)
            return;
        var color = IsPlayers && !_validPlacement ? colors.CancelColor
            : _skillProxy.SkillData.AutoTargetType == TargetTypes.ENEMY ? colors.EnemyColor
            : colors.FriendlyColor;
        // The remaining time doubles as the opacity, so 0.4 left means 40 percent. The range shape
        // needs no fading, since LateUpdate hides it once the aim is inactive.
        Shape.Color = _hideTimer is > 0 and < 1 ? color.WithAlpha(_hideTimer) : color;
        _skillProxy.RangeGob?.Color = color;
    }

    public void LateUpdate()
    {
        if (Shape is not { Object.Active: true } shape)
            return;

        if (_hideTimer > 0)
        {
            _hideTimer -= Clock.Delta * FadesPerSecond;
            if (_hideTimer <= 0)
                HideProxy();
        }
        else if (_active)
        {
            // Skipped during a fade, so the shape fades where the aim ended instead of following
            // the caster.
            _skillProxy.BasePosition = _skillProxy.Actor.Transform.WorldPosition;
        }

        _skillProxy.RangeGob?.Object.Active = _active && IsPlayers;
        UpdateColor();
        // A live shape implies a pattern, because shapes are loaded only for one. Highlights come
        // last, as they read the position and single target set here.
        Place(shape, _skillProxy.SkillPatternData!);
        if (_active)
            UpdateHighlights(shape, _skillProxy.SkillPatternData!);
    }

    private void LoadShapes(SimSkillPatternData pattern)
    {
        string casterName = _skillProxy.Actor.Object.Name, skillId = _skillProxy.SkillData.ID;
        _skillProxy.StandardPatternGob = LoadShape(pattern.AssetName, $"{casterName}_{skillId}", pattern.Length, pattern.Width);
        _skillProxy.BossPatternGob = LoadShape(pattern.BossAssetName, $"{pattern.BossAssetName}_{skillId}", pattern.Length, pattern.Width);
        // A range circle only helps where the area can be aimed away from the caster and its
        // distance is limited.
        if (pattern is { ProxyPattern: SimSkillPatternData.PatternTypes.RADIAL, PerformRangeCheck: true } && !IsCenteredOnCaster)
            _skillProxy.RangeGob = LoadShape("pf_ui_indicator_skill_range", $"{casterName}_skillrange_{skillId}", pattern.Range, 0);
    }

    private AimShape? LoadShape(string? asset, string name, int length, int width)
    {
        if (string.IsNullOrEmpty(asset) || UIPrefabsManager.Load<AimShape>(Const.COMBAT_INDICATORS_DIR + asset) is not { } shape)
            return null;
        shape.Object.Active = false;
        shape.Object.Name = name;
        shape.Object.SetParent(_skillProxy.Actor.Object);
        // Has to happen before the first Place, which builds the quad from these sizes and keeps
        // it.
        shape.SetSize(length * EngineSimMathUtils.SIM_TO_WORLD, width * EngineSimMathUtils.SIM_TO_WORLD);
        return shape;
    }

    private sealed class SkillProxyInfo(CombatActor actor, SimSkillData skillData, SimSkillPatternData? patternData)
    {
        public readonly CombatActor Actor = actor;
        public readonly SimSkillData SkillData = skillData;
        public readonly SimSkillPatternData? SkillPatternData = patternData;
        public readonly List<CombatActor> TargetList = [];
        public Vector3 BasePosition;

        /// <summary>The aim, from the caster.</summary>
        public Vector3 LocalPosition;
        /// <summary>
        /// PatternGob is whichever of the first two SimInit picked, not a third shape.
        /// </summary>
        public AimShape? StandardPatternGob, BossPatternGob, PatternGob, RangeGob;
        public bool TargetSelf, TargetFriend, TargetEnemy, TargetFriendExcludeSelf;
    }
}
