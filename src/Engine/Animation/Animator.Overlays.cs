/*
 * Plays one-shot clips on joints that the states leave free. A fired trigger starts an overlay,
 * AdvanceOverlays moves its time on, and AddOverlays blends it in after the states have added
 * their weights.
 */
namespace Engine;

// Clips that play over the states.
public sealed partial class Animator
{
    private const float NotPlaying = -1;

    /// <summary>Seconds into each of the controller's overlays.</summary>
    private float[] overlayTimes = [];

    private void AdvanceOverlays()
    {
        var overlays = controller!.Graph.Overlays;
        for (int i = 0; i < overlays.Length; i++)
        {
            ref float time = ref overlayTimes[i];
            // Starting uses up the trigger, so if two overlays share one, only the first starts.
            // Transitions are chosen earlier in the frame and can use it up before.
            if (fired[overlays[i].Trigger])
                (fired[overlays[i].Trigger], time) = (false, 0);
            else if (time >= 0)
                time += Clock.Delta * Speed;
            if (time > ClipAt(overlays[i].Clip).Length)
                time = NotPlaying;
        }
    }

    private void AddOverlays()
    {
        var overlays = controller!.Graph.Overlays;
        // Earlier overlays win, because each one gets only the weight still left on a joint.
        for (int i = 0; i < overlays.Length; i++)
            if (overlayTimes[i] >= 0)
                tree!.AddToResting(ClipAt(overlays[i].Clip), overlayTimes[i]);
    }

    private void ResetOverlays()
    {
        overlayTimes = new float[controller?.Graph.Overlays.Length ?? 0];
        Array.Fill(overlayTimes, NotPlaying);
    }
}
