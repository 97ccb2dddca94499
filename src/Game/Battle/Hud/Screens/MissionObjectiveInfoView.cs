using Brask.Simulation.Dungeon;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One line about a mission, with a check mark once it is done: on the HUD and in the list of objectives.</summary>
public sealed class MissionObjectiveInfoView : Component
{
    private const string CLIP_OBJECTIVE_COMPLETE = "HUDObjectiveCheckmarkComplete";
    private const string CLIP_OBJECTIVE_NEW = "HUDObjectiveCheckmarkNewIn";

    [Stored] private Label _ContentText = null!;
    [Stored] private SceneObject? _CheckMark = null;
    [Stored] private ClipPlayer? _AnimationState = null;

    private string currentText = "";
    private bool isCurrentComplete;

    /// <summary>A new mission waits until the completion of the last one has played.</summary>
    private bool isNewMissionWaiting;
    private bool showsCompletion;

    public SimMission? CurrentMission { get; private set; }

    public void MissionUpdate(SimMission mission)
    {
        isNewMissionWaiting |= mission != CurrentMission;
        CurrentMission = mission;
        Show(MissionObjectivesScreenController.FormatMissionInProgressText(mission), mission.IsComplete());
    }

    public void ObjectiveUpdate(SimObjective objective) => Show(MissionObjectivesScreenController.FormatObjectiveText(objective), objective.IsComplete());

    public void MissionComplete(SimMission mission)
    {
        showsCompletion = true;
        isNewMissionWaiting &= mission != CurrentMission;
        _ContentText.Text = MissionObjectivesScreenController.FormatMissionCompleteText(mission);
        _CheckMark.SafeSetActive(true);
        _AnimationState?.Play(CLIP_OBJECTIVE_COMPLETE);
    }

    protected override void OnFrame()
    {
        if (!isNewMissionWaiting || _AnimationState?.IsPlaying(CLIP_OBJECTIVE_COMPLETE) == true)
            return;
        isNewMissionWaiting = showsCompletion = false;
        _AnimationState?.Play(CLIP_OBJECTIVE_NEW);
        Show(currentText, isCurrentComplete);
    }

    /// <summary>The boss bar may take the line's place while its text fades in; the text is whole when it comes back.</summary>
    protected override void OnDisable()
    {
        if (_AnimationState.Live()?.State(CLIP_OBJECTIVE_NEW) is { } fadeIn)
            _AnimationState!.Pose(CLIP_OBJECTIVE_NEW, fadeIn.Clip.Length);
    }

    private void Show(string text, bool isComplete)
    {
        (currentText, isCurrentComplete) = (text, isComplete);
        if (showsCompletion)
            return;
        _ContentText.Text = text;
        _CheckMark.SafeSetActive(isComplete);
    }
}
