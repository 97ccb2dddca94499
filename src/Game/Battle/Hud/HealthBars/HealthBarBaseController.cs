using System.Numerics;
using Brask.Client.Gamedata;
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Brask.Simulation.Dungeon;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Sarvik.UI;

/// <summary>An actor's health bar: floating over the actor, or fixed in a portrait or at the top for a boss.</summary>
public sealed partial class HealthBarBaseController : Component
{
    private const float LowHealth = 0.25f;
    private const float TrailSpeed = 2.5f;

    /// <summary>The part that is shown and hidden.</summary>
    public SceneObject Container = null!;
    public CharacterInfoWidget? CharacterWidget;
    public ObjectiveInfoWidget? ObjectiveWidget;
    public Image CurrentHealthImage = null!;
    public Image? FXHealthImage;

    /// <summary>Trails behind the health to show what was just lost.</summary>
    public Image? FollowHealthImage;
    public ClipPlayer? IntroAnimation;
    public ClipPlayer? DamageAnimation;
    public SceneObject? LowHealthWidget;
    public Label? HealthAmountText;

    /// <summary>Counts a boss's further stacked bars.</summary>
    public Label? MultipleAmountText;
    public SceneObject? MultipleAmountBar;

    private CombatActor? _actor;

    /// <summary>The number of stacked bars.</summary>
    private int _divHpPerBar = 1;
    private bool _staticPosition;
    private bool _isHit;
    private CameraEvents? followedCamera;

    public enum BarType
    {
        Leader,
        Enemy,
        Boss,
    }

    /// <summary>What a floating bar covers with its mark and its statuses, in UI units from the middle of the view.</summary>
    public (Vector2 Middle, Vector2 Size) Area => _statusCount > 0
        ? (Rect.Position + new Vector2(-14, 10), new(112, 36))
        : (Rect.Position + new Vector2(-14, 0), new(112, 16));

    public float CurrentHP { get; private set; }
    public bool IsVisible { get; private set; }

    public static string GetTemplatePath(BarType type) => Const.BATTLE_DIR + "HealthBars/HealthBar" + (Enum.IsDefined(type) ? type : BarType.Enemy);

    /// <param name="staticPosition">False for a bar that follows its actor and stays hidden until the first hit or status.</param>
    public void Init(CombatActor actor, float curHp, float maxHp, bool staticPosition)
    {
        _actor = actor;
        _staticPosition = staticPosition;
        CurrentHP = curHp;
        _isHit = false;
        _divHpPerBar = 1;
        OnHpUpdate(curHp, maxHp, 0, force: true);
        if (actor is { MercReg: { } registers, MercenaryData: { } data })
            InitWidgets(registers, data);
        ClearStatuses();
        IntroAnimation?.Play();
        UpdatePosition();
    }

    /// <summary>Splits a large health pool into equal stacked bars.</summary>
    public void InitForBoss(CombatActor actor, float curHp, float maxHp)
    {
        Init(actor, curHp, maxHp, staticPosition: true);
        if (actor.MercReg?.HealthBarMax is > 0 and var healthPerBar)
            _divHpPerBar = Math.Max(1, (int)MathF.Ceiling(maxHp / healthPerBar));
        OnHpUpdate(curHp, maxHp, 0, force: true);
    }

    /// <param name="delta">Negative for damage.</param>
    /// <param name="force">The trail jumps to the new health.</param>
    public void OnHpUpdate(float newHealth, float maxHealth, float delta, bool force)
    {
        // Hits can be shown in another order than they were dealt.
        if (delta < 0 && newHealth > CurrentHP)
            return;

        LowHealthWidget.SafeSetActive(newHealth > 0 && newHealth < LowHealth * maxHealth);
        if (newHealth != CurrentHP)
        {
            _isHit = true;
            UpdateContainer();
            OnHit();
        }

        CurrentHP = newHealth;
        HealthAmountText?.Text = $"{(int)newHealth:N0} / {(int)maxHealth:N0}";
        ShowFill(maxHealth > 0 ? (newHealth - 0.01) * _divHpPerBar / maxHealth : 0, force);
    }

    public void SetVisibility(bool enable)
    {
        IsVisible = enable;
        UpdatePosition();
        UpdateContainer();
        FollowCamera(enable && !_staticPosition ? SarvikCameraManager.Instance?.CamEvents : null);
    }

    public void UpdatePosition()
    {
        if (_staticPosition || _actor.Live() is not { } actor)
            return;
        var place = SarvikCameraManager.WorldToUIRect(actor.GetHealthBarPosition());
        Rect.Position = place with { Y = Math.Min(place.Y, CurrentBattle.Hud?.GetHighestPlace(actor) ?? place.Y) };
    }

    public void DisableContainer()
    {
        Container.Active = IsVisible = false;
        ClearStatuses();
    }

    /// <summary>True while the bar is shown, despite the name.</summary>
    public bool IsDisabled() => Container.Active;

    public void OnHit() => DamageAnimation?.Play();

    [Handler]
    public void FinishAnimation() => OnHit();

    protected override void OnLateFrame()
    {
        if (FollowHealthImage is not { } trail)
            return;
        float target = CurrentHealthImage.Amount;
        trail.Amount = trail.Amount - target < 0.002f ? target : Ease.Lerp(trail.Amount, target, Clock.Delta * TrailSpeed);
    }

    protected override void OnDisable()
    {
        FollowCamera(null);
        StopOpacityCycle();
    }

    private void InitWidgets(SimMercAgentRegisters registers, MercenaryData data)
    {
        CharacterWidget?.Init(new() { MercenaryData = data, Rarity = registers.Rarity });
        CharacterWidget?.SetNameText(Texts.Localize(data.LocalizationName));
        ObjectiveWidget?.Init(new()
        {
            Team = registers.Team,
            Objective = data.Affinity == SimMercenaryData.AffinityTypes.NEUTRAL
                && registers is { AIType: AITypes.ESCORT or AITypes.BOSS } or SimAgentTouchRegisters { InteractableType: SimDungeon.INTERACTABLE_OBJECTIVE },
        });
    }

    /// <param name="filledBars">Just below a whole number when a bar is full.</param>
    private void ShowFill(double filledBars, bool force)
    {
        int furtherBars = _divHpPerBar > 1 ? Math.Max(0, (int)filledBars) : 0;
        MultipleAmountText?.Text = furtherBars > 0 ? $"×{furtherBars}" : "";
        MultipleAmountBar.SafeSetActive(furtherBars > 0);
        float fill = (float)Math.Clamp(filledBars - furtherBars, 0, 1);
        CurrentHealthImage.Amount = fill;
        FXHealthImage?.Amount = fill;
        if (force)
            FollowHealthImage?.Amount = fill;
    }

    private void UpdateContainer() => Container.Active = IsVisible && (_staticPosition || _isHit || _statusCount > 0);

    /// <summary>The camera moves after all per-frame updates, so a bar placed in one of them would lag behind.</summary>
    private void FollowCamera(CameraEvents? camera)
    {
        if (camera == followedCamera)
            return;
        followedCamera?.OnPreCullEvent -= UpdatePosition;
        followedCamera = camera;
        camera?.OnPreCullEvent += UpdatePosition;
    }
}
