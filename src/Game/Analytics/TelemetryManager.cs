/*
 * Wraps a text report in an event and hands it to the registered analytics manager; with none
 * registered, the event is dropped. Both frame-rate reports share one flag, so whichever comes
 * first blocks the other from then on. The processor report has its own flag, and button presses
 * are not limited.
 */
using System.Globalization;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Engine;

namespace Brask.Telemetry;

/// <summary>Sends technical reports: at most one about the frame rate and one about the processor in each run.</summary>
public sealed class TelemetryManager : Component
{
    private static TelemetryManager? _instance;

    public static TelemetryManager? Instance => _instance.Live();

    public bool FPSTriggered { get; private set; }

    public bool CPUTriggered { get; private set; }

    public bool Send(AnalyticEvent analyticEvent)
    {
        ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(analyticEvent);
        return true;
    }

    public void ButtonPressed(Button? button)
    {
        // A button without a label, or with an empty one, sends nothing.
        if (button?.GetInChildren<Label>()?.Text is { Length: > 0 } text)
            Send("button", text);
    }

    public void ReportFramerate(string report) => SendFrameRateOnce("CLIENT_FPS_REPORT", report);

    public void ReportLowFramerate(float fps)
    {
        // The invariant culture keeps a comma out of the number, since a comma separates it from
        // the profile: 42 with profile "low" gives "42,low".
        string rate = fps.ToString(CultureInfo.InvariantCulture);
        SendFrameRateOnce("CLIENT_LOW_FPS", RenderProfileManager.GetActiveProfile() is { } profile ? $"{rate},{profile._id}" : rate);
    }

    public void ReportLowCPU(double value)
    {
        if (!CPUTriggered)
            Send("CLIENT_LOW_CPU", value.ToString(CultureInfo.InvariantCulture));
        CPUTriggered = true;
    }

    protected override void OnCreate() => _instance = this;

    private void SendFrameRateOnce(string eventType, string text)
    {
        if (!FPSTriggered)
            Send(eventType, text);
        FPSTriggered = true;
    }

    private void Send(string eventType, string text) => Send(new GenericAnalyticsEvent { EventType = eventType, e_object = text });
}
