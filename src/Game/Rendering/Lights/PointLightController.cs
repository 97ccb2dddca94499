/*
 * Animates a point light's colour and intensity over intensity_time seconds, for derived lights
 * that decide when to register and first evaluate. Setup hands the light to the selector, which
 * sets hasBeenSetup once the active set takes it. From then on OnFrame calls Evaluate while a
 * reference count is above 0, and Evaluate samples the curve and gradient at Progress and moves
 * the timer. ResetTimers must have measured the curve before that, which OnCreate sees to.
 */
using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>A point light that animates its colour and intensity. It shines while a set of render globals admits it.</summary>
public class PointLightController : Component
{
    public Color currentColor = Color.White;
    public Gradient gradient = FXCurves.White;
    public float currentIntensity = 1;
    public float nominalIntensity = 1;

    /// <summary>The range in metres.</summary>
    public float multiplier = 1;

    /// <summary>The id of the set that it belongs to; empty for every set.</summary>
    public string id = "";

    public LoopMode loopMode;
    public Curve intensityCurve = FXCurves.One;
    public bool useIntensityCurve = true;

    /// <summary>The length of the animation in seconds.</summary>
    public float intensity_time = 1;

    public bool updateLight = true;
    public bool enablePreview, scrubbingTime;

    /// <summary>
    /// The curve's measured span and first key time, both cached by ResetTimers. Replacing
    /// intensityCurve needs another ResetTimers call, or the new curve is read over the old span.
    /// </summary>
    private float intensityCurveTime, intensityCurveOffset;
    /// <summary>
    /// Seconds into the animation, and 1 or -1 for the way it runs; -1 occurs in PINGPONG alone.
    /// </summary>
    private float intensity_timer, intensity_direction = 1;

    public enum LoopMode
    {
        NONE = 0,
        LOOP = 1,
        PINGPONG = 2,
    }

    public int characterRefCount { get; internal set; }

    public int environmentRefCount { get; internal set; }

    /// <summary>
    /// Guards against registering twice. CharacterPointLightController clears it when disabled, so
    /// that enabling it again asks for a place anew.
    /// </summary>
    public bool hasBeenSetup { get; internal set; }

    public float preview_time { get; private set; }

    /// <summary>
    /// From 0 to 1. A length of 0 or less counts as finished, which also avoids a division by zero.
    /// </summary>
    private float Progress => intensity_time > 0 ? intensity_timer / intensity_time : 1;

    public void Setup()
    {
        if (!hasBeenSetup)
            RenderGlobalsSelector.Instance?.RegisterPointLight(this);
    }

    public void ResetTimers()
    {
        (intensity_timer, intensity_direction) = (0, 1);
        // The curve needs at least one key. With a first key at 0.5 and a Length of 2, the offset
        // is 0.5 and the span 1.5, so a Progress of 0.5 reads the curve at 1.25.
        intensityCurveOffset = intensityCurve.Keys[0].Time;
        intensityCurveTime = intensityCurve.Length - intensityCurveOffset;
    }

    public void Evaluate()
    {
        if (updateLight && useIntensityCurve)
        {
            // The curve scales nominalIntensity, so change that one to dim an animated light:
            // currentIntensity is overwritten here at each evaluation.
            currentIntensity = nominalIntensity * intensityCurve.At(Progress * intensityCurveTime + intensityCurveOffset);
            AdvanceTimer();
        }
        else if (updateLight && intensity_timer >= intensity_time)
        {
            intensity_timer = 0;
            if (enablePreview)
                preview_time = 0;
        }
        currentColor = gradient.At(Progress);
    }

    /// <summary>Sets the time that an effect preview shows.</summary>
    public void Simulate(float dt)
    {
        enablePreview = true;
        if (scrubbingTime)
            return;
        if (loopMode == LoopMode.PINGPONG)
            LogManager.LogError("LoopMode PINGPONG Simulate Light - No support yet");
        else
            preview_time = loopMode == LoopMode.LOOP ? intensity_time - dt % intensity_time : dt;
        preview_time *= intensity_direction;
    }

    protected override void OnCreate() => ResetTimers();

    protected override void OnFrame()
    {
        // A light that no set refers to stands still and resumes where it stopped.
        if (characterRefCount > 0 || environmentRefCount > 0)
            Evaluate();
    }

    protected override void OnDestroy()
    {
        // Goes dark first, so that anything still reading the light during removal gets no
        // brightness from it.
        currentColor = Color.Black;
        currentIntensity = 0;
        multiplier = 0;
        RenderGlobalsSelector.Instance?.UnregisterPointLight(this);
    }

    private void AdvanceTimer()
    {
        intensity_timer += Clock.Delta * intensity_direction;
        if (intensity_timer >= intensity_time)
        {
            // LOOP drops the overshoot: with a length of 1, a timer of 0.95 and a step of 0.1 it
            // restarts at 0, not 0.05. The other modes hold at 1, and PINGPONG turns back from
            // there.
            intensity_timer = loopMode == LoopMode.LOOP ? 0 : intensity_time;
            if (loopMode == LoopMode.PINGPONG)
                intensity_direction = -1;
        }
        else if (intensity_timer <= 0 && loopMode == LoopMode.PINGPONG)
        {
            (intensity_timer, intensity_direction) = (0, 1);
        }
    }
}
