/*
 * Draws one switch for each entry of a fixed table while the panel is open, and runs the entry's
 * action when its switch is pressed. The state of a tool is asked anew in each frame through its
 * delegate, so the table itself remembers nothing and also follows displays that were created or
 * destroyed elsewhere. The static instance is also the permit for the tools' keys: IsPressed stays
 * false until Create has added a panel and OnCreate has stored it.
 */
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Pellam.FirstResponder;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>F1 lists the developers' tools in the running game. Only the launcher and the bench create it, and only then do the tools' keys work.</summary>
public sealed class DeveloperPanel : Component
{
    private const float WIDTH = 260;

    /// <summary>
    /// An entry whose state is a constant false is a single action and never looks switched on. The
    /// two count entries only add their component: a further press does not remove it.
    /// </summary>
    private static readonly (string Caption, Func<bool> IsOn, Action Press)[] tools =
    [
        Display<FPSDisplay>("Frame rate"),
        Display<SimFPSDisplay>("Simulation ticks"),
        Display<BuildDisplay>("Build number", static display => display.Toggle()),
        Display<ShaderSwitchingController>("Shader features: keys 1 to 6"),
        ("Mesh normals", static () => Debug.editor_showDebug, ToggleNormals),
        ("Pool counts: both Shifts and P", static () => ScenePoolManager.Instance.Object.Get<PoolManagerStats>() != null, static () => ScenePoolManager.Instance.GetOrAdd<PoolManagerStats>()),
        ("Effect counts: both Shifts and F", static () => FXManager.Existing?.Get<FXManagerStats>() != null, static () => FXManager.Instance.GetOrAdd<FXManagerStats>()),
        ("Profile responses", static () => Profiler is { Level: not FirstResponderProfiler.ProfileLevel.None }, ProfileResponses),
        ("Validate responses", static () => false, static () => new FirstResponderDataValidator { IsLogging = true }.Validate()),
        ("Upload this battle's replay", static () => false, static () => CombatGameManager.Instance?.SimDebugManager?.SaveAndUploadReplay(ReportUpload)),
    ];

    private static DeveloperPanel? instance;
    private bool isOpen;

    private static FirstResponderProfiler? Profiler => CombatGameManager.Instance?.Get<FirstResponderProfiler>();

    public static void Create()
    {
        // A second call does nothing while the first panel lives, so there is one set of switches.
        if (instance.Live() == null)
            new SceneObject(nameof(DeveloperPanel)).Add<DeveloperPanel>();
    }

    /// <returns>Always false in normal play.</returns>
    public static bool IsPressed(Key key) => instance.Live() != null && Input.IsPressed(key);

    protected override void OnCreate()
    {
        instance = this;
        Object.Persist();
    }

    protected override void OnFrame()
    {
        // Exclusive or flips the flag only in the frame of the press and keeps it in the others.
        isOpen ^= IsPressed(Key.F1);
        if (!isOpen)
            return;
        DevGui.Area(default, new(WIDTH, Screen.Height));
        foreach (var (caption, isOn, press) in tools)
            if (MenuWidgets.DrawSwitch(caption, WIDTH, 0, isOn()))
                press();
        DevGui.End();
    }

    /// <summary>
    /// Builds the table entry of a display. State and press both search the scenes through Find, so
    /// they agree on whether the display exists, and a press either destroys the one found or
    /// creates a new one.
    /// </summary>
    private static (string, Func<bool>, Action) Display<T>(string caption, Action<T>? prepare = null) where T : Component, new()
    {
        return (caption, () => Find() != null, Toggle);

        static T? Find() => Scenes.All<T>().FirstOrDefault();

        void Toggle()
        {
            if (Find() is { } shown)
                shown.Object.Destroy();
            else
                Show();
        }

        void Show()
        {
            var display = new SceneObject(typeof(T).Name).Add<T>();
            // Runs right after the component is added. BuildDisplay starts hidden, for example, so
            // its entry passes a call of Toggle here to make it visible with the same press.
            prepare?.Invoke(display);
        }
    }

    private static void ToggleNormals()
    {
        // Switching off leaves the DebugNormals components in place, since they draw nothing while
        // this flag is off. Renderers that appear later get theirs at the next press.
        Debug.EnableEditorDebug(!Debug.editor_showDebug);
        foreach (var renderer in Scenes.All<Renderer>())
            renderer.GetOrAdd<DebugNormals>();
    }

    private static void ReportUpload(bool isStored)
    {
        // A failure has been logged.
        if (isStored)
            Log.Info("The server has this battle's replay");
    }

    /// <summary>Off, normal, deep.</summary>
    private static void ProfileResponses()
    {
        // Without a battle, or before the battle has its responder, a press has no effect.
        if (CombatGameManager.Instance is not { FirstResponder: { } responder } battle)
            return;
        var profiler = battle.GetOrAdd<FirstResponderProfiler>();
        profiler.Init(responder);
        // The level runs 0, 1, 2 and back to 0, which relies on the enum having these three
        // values.
        profiler.Level = (FirstResponderProfiler.ProfileLevel)(((int)profiler.Level + 1) % 3);
    }
}
