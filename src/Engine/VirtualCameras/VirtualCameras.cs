/*
 * Holds the registered target groups, cameras and brains and updates them in the scenery step of
 * the frame loop. Start hooks Run into that loop and Reset into the engine's reset; objects come
 * and go through Add and Remove. Add returns a rising number for a camera, and FindLive breaks
 * ties in priority by EnableOrder.
 */
namespace Engine;

/// <summary>Step 10: updates target groups, then virtual cameras, then camera brains.</summary>
internal static class VirtualCameras
{
    private static readonly SnapshotList<TargetGroup> groups = new();
    private static readonly SnapshotList<VirtualCamera> cameras = new();
    private static readonly SnapshotList<CameraBrain> brains = new();
    private static int enableCount;

    /// <summary>The number of updates so far.</summary>
    public static int Round { get; private set; }

    public static void Start()
    {
        FrameLoop.Add(FrameStep.Scenery, Run);
        EngineHost.OnReset(Reset);
    }

    public static void Add(TargetGroup group) => groups.Add(group);

    public static void Remove(TargetGroup group) => groups.Remove(group);

    /// <returns>The number of cameras enabled so far.</returns>
    public static int Add(VirtualCamera camera)
    {
        cameras.Add(camera);
        return ++enableCount;
    }

    public static void Remove(VirtualCamera camera) => cameras.Remove(camera);

    public static void Add(CameraBrain brain) => brains.Add(brain);

    public static void Remove(CameraBrain brain) => brains.Remove(brain);

    /// <summary>Finds the camera with the highest priority; of several, the one enabled last.</summary>
    public static VirtualCamera? FindLive()
    {
        VirtualCamera? first = null;
        // Tuples compare priority first: (10, 3) beats both (10, 1) and (5, 9). Children of a
        // mixing camera are skipped, and null remains if no other camera is registered.
        foreach (var camera in cameras)
            if (!IsPartOfMix(camera) && (first is null || (camera.Priority, camera.EnableOrder).CompareTo((first.Priority, first.EnableOrder)) > 0))
                first = camera;
        return first;
    }

    private static bool IsPartOfMix(VirtualCamera camera) => camera.Object.Parent?.Get<MixingCamera>() is not null;

    private static void Run()
    {
        Round++;
        foreach (var group in groups)
            group.Update();
        // The first brain's aspect serves all cameras; without a brain the window's does, with the
        // divisor kept at 1 or more.
        float aspect = brains.Count > 0 ? brains[0].Aspect : (float)Screen.Width / Math.Max(1, Screen.Height);
        foreach (var camera in cameras)
            camera.Update(aspect);
        foreach (var brain in brains)
            brain.Show();
    }

    private static void Reset()
    {
        groups.Clear();
        cameras.Clear();
        brains.Clear();
        // Numbering can restart because the camera list is emptied too. Round keeps counting.
        enableCount = 0;
    }
}
