/*
 * Presents a new hero with stats, skills and a might that counts up, or with the idol summary
 * instead. Init wires the figure on the stage to an ActorFrontEndController and fills the widgets.
 * Drags add to _desiredYRot, which OnFrame applies to the figure and lets fade; presses go to the
 * front-end controller as basic attacks.
 */
using System.Numerics;
using Brask.Client.Model;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Introduces a hero who has just come. Dragging turns the hero on the stage, a tap makes it strike.</summary>
public sealed class GachaSummaryController
    : SarvikWindowController, CanvasInputController.ICanvasDragInputListener, CanvasInputController.ICanvasPressInputListener
{
    private const float DEGREES_PER_PIXEL = -0.1f;
    private const float TURN_EASING = 5;
    private const float MIGHT_SECONDS = 0.6f;

    [Stored] private CharacterStatSummaryWidget? _StatSummary = null;
    [Stored] private IdolStatSummaryWidget? _IdolSummary = null;
    [Stored] private SkillWidgetController? _SkillWidget = null;
    [Stored] private Label? _HeroName = null;
    [Stored] private CanvasInputController? _CanvasInputController = null;

    private SceneObject? _character;
    private ActorFrontEndController? _actorFrontEndController;

    /// <summary>Degrees that the hero turns in this frame.</summary>
    private float _desiredYRot;
    private bool _doRotate;

    /// <summary>A new hero, whose second and third skill are locked. The stage stays empty.</summary>
    [SampleScreen(Player = "AfterTutorial")]
    public static void SummonedHero() => WindowsManager.Open<GachaSummaryController>(Const.GACHA_SUMMARY_PREFAB, UILayer.SCREEN)
        ?.Init(ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries![0], null, _ => { });

    /// <param name="character">The hero's figure, which belongs to the caller; null if it couldn't be loaded.</param>
    /// <param name="onClose">Called when the player goes on.</param>
    public void Init(UserMercenary hero, SceneObject? character, Action<WindowController> onClose)
    {
        // Comes before the check for game data, so that a hero without any can still be closed
        // with the caller's callback.
        Init(onClose);
        _character = character;
        if (hero.GetGameData() is not { } data)
            return;
        if (character?.Get<CombatActorAnimator>() is { } animator)
        {
            _actorFrontEndController = character.Add<ActorFrontEndController>();
            _actorFrontEndController.Init(animator, data);
            animator.SetIdle(CombatActorAnimator.IdleType.Frontend);
            // Drags are ignored until the intro calls back, so the player can't turn the hero
            // during it.
            _actorFrontEndController.PlayIntroFrontEnd(() => _doRotate = true);
        }

        _IdolSummary.SafeSetActive(data.IsIdol);
        _StatSummary.SafeSetActive(!data.IsIdol);
        _SkillWidget.SafeSetActive(!data.IsIdol);
        if (data.IsIdol)
        {
            _IdolSummary?.Init(new() { UserMercenary = hero, MercenaryData = data });
            // Idols have no might to count up here, and their name keeps the colour it has.
            return;
        }

        _StatSummary?.Init(new() { UserMercenary = hero, MercenaryData = data });
        _SkillWidget?.Init(new() { Mercenary = hero, SkillPrefab = Const.CHARACTER_GACHA_SKILL_WIDGET_PREFAB });
        _HeroName?.Color = Palette.Get(RarityHelper.GetMercenaryRarity(hero.Rarity).ToString().ToLowerInvariant());
        Run(CountUpMight(MightUtility.GetMight(hero, null)));
    }

    public void OnDrag(Vector3 delta)
    {
        // A drag of 50 pixels to the right adds -5, which OnFrame subtracts, so Y grows by 5
        // degrees in the next frame.
        if (_doRotate)
            _desiredYRot += delta.X * DEGREES_PER_PIXEL;
    }

    public void OnPress() => _actorFrontEndController.Live()?.OnBasicAttackClicked();

    [Handler] public void OpenAgainClicked() => OnBackButton();

    public override void OnBackButton()
    {
        // Moves are cleaned up before the base class handles the exit, here as in OnReturn; Live
        // skips a controller that is already gone.
        _actorFrontEndController.Live()?.CleanUpAllMoves();
        base.OnBackButton();
    }

    public override void OnReturn()
    {
        _actorFrontEndController.Live()?.CleanUpAllMoves();
        base.OnReturn();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (_CanvasInputController is { } input)
            (input.DragDelegate, input.PressDelegate) = (this, this);
    }

    private IEnumerator<Wait> CountUpMight(int might)
    {
        for (float time = 0; time < MIGHT_SECONDS; time += Clock.Delta)
        {
            // With a might of 1000, 0.3 seconds in shows 500.
            _StatSummary?.SetMightText((int)(might * time / MIGHT_SECONDS));
            yield return Wait.Frame;
        }

        // The loop ends short of the full value, so the exact might is set last.
        _StatSummary?.SetMightText(might);
    }

    protected override void OnFrame()
    {
        if (_desiredYRot == 0 || _character.Live() is not { } character)
            return;
        var euler = character.Transform.LocalEuler;
        character.Transform.LocalEuler = euler with { Y = euler.Y - _desiredYRot };
        // The turn fades instead of stopping dead: at 0.02 seconds a frame it loses a tenth each
        // time, so 5 degrees are followed by 4.5, then 4.05.
        _desiredYRot = Ease.Lerp(_desiredYRot, 0, Clock.Delta * TURN_EASING);
    }
}
