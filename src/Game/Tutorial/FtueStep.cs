using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.Managers;

/// <summary>
/// A step that is being carried out, with its listener, decorations and speech. Whatever reports back names its step, so
/// that a late report never acts on another one.
/// </summary>
internal sealed class FtueStep(FTEData data)
{
    public enum StepState
    {
        /// <summary>It waits for its delay or its targets.</summary>
        Preparing,

        /// <summary>It waits for its event.</summary>
        Waiting,

        /// <summary>It waits for its dialogue, animation or download.</summary>
        Executing,

        /// <summary>It has ended while its sequence was parked.</summary>
        Done,
    }

    /// <summary>After so many searches the player is let go. Until then a window may still be moving.</summary>
    public const int MaxFailedSearches = 3;

    private readonly List<FtueComponent> components = [];
    private EventListeners? listener;
    private bool isTooltipOpen;
    private bool hasGivenUpTarget;

    public FTEData Data => data;

    /// <summary>The screen that the step began on. Null in battles, and while the screen is still to come.</summary>
    public WindowController? Screen { get; init; }

    public StepState State { get; set; }

    /// <summary>The running pass.</summary>
    public StepHandle? Pass { get; set; }

    /// <summary>A screen has closed, or rebuilt its list, while the step waits. Or the target was given up.</summary>
    public bool HasLostTarget => hasGivenUpTarget || components.Exists(static component => component.Live() == null);

    /// <summary>How often in a row the targets were missing, or couldn't be pressed.</summary>
    public int FailedSearches { get; set; }

    /// <summary>The player can't do what he should be shown, so he may do anything.</summary>
    public bool HasLetGo => FailedSearches >= MaxFailedSearches && (State == StepState.Preparing || (State == StepState.Waiting && HasLostTarget));

    /// <summary>Whether the player can do what he is shown.</summary>
    public bool CanPressTargets => components.TrueForAll(static component => !component.IsForced || FtueTargets.CanPress(component.Object));

    public void Listen(Action onEvent)
    {
        StopListening();
        listener = new();
        listener.Listen(data.EventId, onEvent);
    }

    public void StopListening()
    {
        listener?.Dispose();
        listener = null;
    }

    /// <summary>Decorates a target until the step ends.</summary>
    public void StartFtueComponent(SceneObject target, FteComponentConfig config)
    {
        var component = target.GetOrAdd<FtueComponent>();
        component.StartComponent(config);
        components.Add(component);
        hasGivenUpTarget = false;
    }

    public void EndComponents()
    {
        foreach (var component in components)
            component.Live()?.EndComponent();
        components.Clear();
    }

    /// <summary>Lets the player use the whole screen until the target can be pressed again.</summary>
    public void GiveUpTargets()
    {
        CloseSpeech();
        EndComponents();
        hasGivenUpTarget = true;
    }

    public void OpenSpeech(FteDialogConfig speech, Transform target, UILayer layer)
    {
        ServiceLocator.Get<ITooltipProvider>()?.OpenTooltip(
            new() { ObjConfig = speech, ObjPrefab = Const.FTE_DIALOG_TOOLTIP, CloseOnScreenTap = false, CancelDelay = speech.CancelDelay },
            FtueTargets.GetFocus(target),
            layer);
        isTooltipOpen = true;
    }

    public void CloseSpeech()
    {
        if (!isTooltipOpen)
            return;
        isTooltipOpen = false;
        try
        {
            ServiceLocator.Get<ITooltipProvider>()?.CloseTooltip();
        }
        catch (Exception failure)
        {
            LogManager.LogError(failure.Message);
        }
    }

    /// <summary>Gives back all that it has put on the screen or registered.</summary>
    public void End()
    {
        Pass?.Stop();
        StopListening();
        CloseSpeech();
        EndComponents();
    }
}
