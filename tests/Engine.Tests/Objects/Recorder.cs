/*
 * Logs its own hooks as "name hook" in one static list, so that tests can compare the order across
 * several objects. The list outlives a test, which is why the test classes clear it in their
 * constructors.
 */
namespace Engine.Tests.Objects;

/// <summary>Writes down each of its hooks.</summary>
public sealed class Recorder : Component
{
    public static List<string> Calls { get; } = [];

    public static string TakeCalls()
    {
        string taken = string.Join(", ", Calls);
        Calls.Clear();
        return taken;
    }

    protected override void OnCreate() => Note("Create");

    protected override void OnEnable() => Note("Enable");

    protected override void OnDisable() => Note("Disable");

    protected override void OnStart() => Note("Start");

    protected override void OnFrame() => Note("Frame");

    protected override void OnLateFrame() => Note("LateFrame");

    protected override void OnDestroy() => Note("Destroy");

    private void Note(string hook) => Calls.Add($"{Object.Name} {hook}");
}
