/*
 * Shows mana as a label and as a bar that glides to the current share. UpdateManaAvailable reads
 * the registers and sets the label, the target share and the clip, while OnLateFrame moves the
 * drawn share towards that target and has UpdateBar draw it. Init supplies the actor, without
 * which there is nothing to read.
 */
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A hero's mana bar.</summary>
public sealed class CombatHudManaWidget : UIComponentBase
{
    private const string CLIP_MANA_BAR_IDLE = "ManaBarIdle";
    private const string CLIP_MANA_BAR_EMPTY = "ManaBarEmpty";
    private const string CLIP_MANA_BAR_FULL = "ManaBarFull";
    private const float Easing = 0.25f;

    private static readonly UniformName _manaBarLineID = "_LinePosition";

    [Stored] private Image _ManaBar = null!;
    [Stored] private Label? _ManaAvailable = null;
    [Stored] private ClipPlayer? _ManaBarAnimation = null;
    [Stored] private OpacityGroup? _ManaBarGroup = null;

    private CombatActor? _actor;
    private float _manaPctCurr;
    private float _manaPctDest;
    private int _minManaToCast;
    /// <summary>
    /// Starts at -1 so that the first update writes the label even at 0 mana.
    /// </summary>
    private int shownMana = -1;

    /// <param name="skills">The bar looks empty below the cheapest one's cost.</param>
    public void Init(CombatActor actor, List<SimSkillData>? skills)
    {
        _actor = actor;
        // The cast to a nullable int makes Min return null for an empty list instead of throwing,
        // so no skills means a threshold of 0.
        _minManaToCast = skills?.Min(skill => (int?)skill.ManaCost) ?? 0;
        (_manaPctCurr, shownMana) = (0, -1);
        UpdateManaAvailable();
        UpdateBar();
    }

    public void UpdateManaAvailable()
    {
        if (_actor?.MercReg is not { } registers)
            return;
        if (registers.Mana != shownMana)
            _ManaAvailable?.Text = $"{registers.Mana}/{registers.ManaMax}";
        shownMana = registers.Mana;
        _manaPctDest = registers.ManaMax > 0 ? (float)registers.Mana / registers.ManaMax : 0;
        // Full is tested first, so a full bar looks full even if its maximum is below the cheapest
        // cost. With 30 of 100 mana and a cheapest cost of 40, the empty clip plays.
        string clip = _manaPctDest >= 1 ? CLIP_MANA_BAR_FULL : registers.Mana < _minManaToCast ? CLIP_MANA_BAR_EMPTY : CLIP_MANA_BAR_IDLE;
        // A clip that is already playing is left alone, since restarting it at each mana change
        // would keep it at its beginning.
        if (_ManaBarAnimation?.IsPlaying(clip) == false)
            _ManaBarAnimation.Play(clip);
    }

    public void UpdateBar()
    {
        _ManaBar.Amount = _manaPctCurr;
        // The line's angle runs from π/2 at no mana to 0 at full; a quarter full gives 0.75 · π/2,
        // about 1.18.
        if (_ManaBar.SharedMaterial != null)
            _ManaBar.OwnMaterial().Set(_manaBarLineID, MathF.PI / 2 * (1 - _manaPctCurr));
    }

    public void ToggleManaBarVisibility(bool enabled) => _ManaBarGroup?.SetShown(enabled);

    protected override void OnEnable() => UpdateManaAvailable();

    protected override void OnLateFrame()
    {
        // Mana also grows with time, which no event reports.
        if (_actor?.MercReg is { } registers && registers.Mana != shownMana)
            UpdateManaAvailable();
        if (Math.Abs(_manaPctDest - _manaPctCurr) < 0.001f)
            return;
        _manaPctCurr = Ease.Lerp(_manaPctCurr, _manaPctDest, Easing);
        UpdateBar();
    }
}
