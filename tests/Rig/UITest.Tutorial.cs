using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests;

// A new player who does only what the tutorial shows.
public abstract partial class UITest
{
    protected static bool IsTutorialDone => SettingsManager.Instance?.HasCompletedFTE() == true && !FtueManager.InTutorial;

    /// <summary>Does only what is shown, until the tutorial leaves the player alone.</summary>
    /// <param name="onStep">Gets the step's id. It is empty between two sequences.</param>
    protected void FollowTutorial(Action<string> onStep)
    {
        while (!IsTutorialDone)
        {
            string step = FtueManager.GetCurrentStepId();
            onStep(step);
            Until(() => IsTutorialDone || FtueManager.GetCurrentStepId() != step || Follow(), $"something to do at '{step}'");
            Frame(10);
        }
    }

    /// <summary>Does what the tutorial, a story or the end of a battle asks for.</summary>
    /// <returns>Whether there was something to do.</returns>
    protected bool Follow()
    {
        if (ScreenState.IsLoading || Scenes.All<WindowsManager>() is not [{ IsFading: false }])
            return false;
        if (Find<EditAccountNameController>() is { IsClosing: false })
        {
            Type("_UsernameInputField", "Wilma");
            Tap("Confirm");
            Tap("Yes");
            return true;
        }

        if (Find<FtuePlayAnimationController>() != null && Scenes.Find("Skip") is { } skip)
        {
            // The way out can be pressed only after a click has shown it.
            Hand.Tap(skip.Rect!);
            return true;
        }

        if (Scenes.All<FtueComponent>() is [var shown, ..])
            return UseShown(shown.Object);
        return Press("Skip") || (Find<CombatHudResultsController>() != null && Press("_ContinueButton"));
    }

    /// <returns>Whether such a button could be reached.</returns>
    protected bool Press(string name)
    {
        if (FindControls<Control>(name).FindLast(control => ScreenState.FindObstacle(control) == null) is not { } button)
            return false;
        Hand.Tap(button.Rect);
        return true;
    }

    /// <summary>Buttons and skills are clicked, all else is rubbed or dragged.</summary>
    private bool UseShown(SceneObject target)
    {
        Frame(30);
        if (target.Destroyed || !target.ActiveInTree || target.Get<FtueComponent>() == null)
            return false;
        if (target.Get<ButtonBaseController>() != null || target.Get<CombatHudSkillSlot>() != null)
            Hand.Tap(target.Rect!);
        else
            Hand.Fling(target.Rect!, new(90, 60));
        return true;
    }
}
