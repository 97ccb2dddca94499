/*
 * Puts a copy of each party member's model on the hero stage and points the party camera at the
 * copies. ShowCharacters destroys the former figures and builds them anew from _currentParty,
 * which must be up to date by then. The copies are held in characterModels until CleanUpCharacters
 * destroys them.
 */
using Brask.Client.Model;
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

// The party's figures on the hero stage.
public sealed partial class PartyManagementController
{
    private const float IDLE_FADE_SECONDS = 0.1f;

    /// <summary>Three heroes with their weapons need the whole width.</summary>
    private const float MaxFigureScale = 0.93f;

    private readonly List<SceneObject> characterModels = [];

    private void ShowCharacters()
    {
        CleanUpCharacters();
        // The index counts free places too: with hero, null, hero the second hero stands at place
        // 2.
        foreach (var (place, hero) in _currentParty.Index())
            if (hero != null)
                PlaceCharacter(hero, place);
        var stage = ServiceLocator.Get<CharacterLayoutController>();
        stage?.EnablePartyCamera();
        stage?.SetPartyCameraTarget(characterModels);
    }

    private void PlaceCharacter(UserMercenary hero, int place)
    {
        if (hero.GetGameData() is not { } data || CombatActorManager.LoadActor(data.TemplateName)?.Copy() is not { } model)
            return;
        // Listed before the stage is looked up, so that a figure without a spot is still destroyed
        // by the next cleanup.
        characterModels.Add(model);
        SarvikCharacterUtility.SetAwakened(model, data.IsAwakened);
        if (ServiceLocator.Get<CharacterLayoutController>() is not { } stage)
        {
            LogManager.LogError("Unable to get layout controller.");
            return;
        }
        if (stage.GetPartyTransform(place) is not { } spot)
        {
            LogManager.LogError("Unable to get party transform.");
            return;
        }
        StageFigure.Place(model, spot.WorldPosition with { Y = 0 }, stage.GetPartyCameraPosition(), MaxFigureScale);
        StageFigure.Turn(model, spot.LocalEuler.Y);
        if (model.GetInChildren<Animator>() is not { } animator)
            return;

        // They breathe out of step.
        animator.CrossFade(CombatActorAnimator.anim_Idle, IDLE_FADE_SECONDS, begun: Random.Shared.NextSingle());
        CombatActorAnimator.SetIdle(animator, CombatActorAnimator.IdleType.Frontend);
    }

    private void CleanUpCharacters()
    {
        foreach (var model in characterModels)
            model.Live()?.Destroy();
        // With the list cleared, a second cleanup finds nothing to destroy, as when OnBackButton
        // and OnDestroy both ask for it.
        characterModels.Clear();
    }
}
