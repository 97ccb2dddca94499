namespace Brask.Sarvik.DevTools;

/// <summary>Where automated test runs hand in their reports. Nobody collects them yet.</summary>
public static class AutomationReporter
{
    public sealed record Report;

    public static void SendAutomationReport(string email, string pwd, Report report)
    {
    }
}
