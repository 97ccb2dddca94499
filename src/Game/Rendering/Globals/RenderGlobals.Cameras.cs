/*
 * Keeps track of the cameras that the render globals work with. FindCameraComponents settles the
 * main camera and registers the controllers on it; TryInitializeFlareBatch then looks below that
 * camera for the flare camera and sets its batch up once. Searches by name share one static list,
 * which TakeFoundCamera reads and empties.
 */
using Brask.Pellam;
using Engine;

namespace Brask;

// Finds the main camera, the components on it that the set feeds, and the lens flares below it.
public sealed partial class RenderGlobals
{
    private const string RenderCameraName = "RenderCam";
    private const string FlareCameraName = "LensFlare";

    private PostEffectsController? mainCameraPFXController;
    private PlanarReflectionController? mainPlanarController;
    private bool flareBatchInitialized;

    private Camera? mainCamera { get => field.Live(); set; }

    private Camera? flareCamera { get => field.Live(); set; }

    private FlareBatch? FlareBatch => flareCamera?.GetInChildren<FlareBatch>();

    /// <summary>
    /// The fixed path is also tried when the enabled camera lacks the component.
    /// </summary>
    public static T? FindUICameraComponent<T>() where T : class =>
        FindEnabledCamera("UICamera")?.Get<T>() ?? Scenes.Find("MainUI/UICamera")?.Get<T>();

    /// <summary>
    /// Null keeps the controller registered before, so a failed search doesn't erase it.
    /// </summary>
    public void RegisterPostEffectsController(PostEffectsController? controller) => mainCameraPFXController = controller ?? mainCameraPFXController;

    public void RegisterPlanarController(PlanarReflectionController? controller) => mainPlanarController = controller ?? mainPlanarController;

    public Camera? FindMainCamera() => Camera.Main ?? FindEnabledCamera(RenderCameraName) ?? mainCamera;

    /// <summary>
    /// Once a main camera is stored, it alone is asked, even if it lacks the component. The other
    /// cameras count only while none is stored.
    /// </summary>
    public T? FindMainCameraComponent<T>() where T : class =>
        mainCamera is { } camera ? camera.Get<T>() : Camera.Main?.Get<T>() ?? FindEnabledCamera(RenderCameraName)?.Get<T>();

    public Camera? FindFlareCamera(Camera? baseCam = null)
    {
        if ((baseCam ?? FindMainCamera()) is not { } camera)
            return null;
        camera.GetAllInChildren(foundCameras);
        return TakeFoundCamera(FlareCameraName, mustBeEnabled: false);
    }

    public void TryInitializeFlareBatch()
    {
        // A newly found flare camera has not been set up yet, so the flag is cleared together with
        // the assignment.
        if (flareCamera == null && mainCamera != null)
            (flareCamera, flareBatchInitialized) = (FindFlareCamera(mainCamera), false);
        if (flareBatchInitialized || flareCamera == null)
            return;
        InitializeFlareBatch();
        // Set even if the camera has no batch, so the setup isn't repeated until ResetFlareBatch
        // is called or the flare camera is lost.
        flareBatchInitialized = true;
    }

    public void InitializeFlareBatch()
    {
        if (FlareBatch is not { } batch)
            return;
        CullBottomPercentOfScreen(0);
        batch.Refresh();
    }

    /// <summary>Makes the next frame set the flares up again, for the camera then in use.</summary>
    public void ResetFlareBatch() => flareBatchInitialized = false;

    // Cameras are looked for in every frame until they are found, so the search allocates nothing.
    private static readonly List<Camera> foundCameras = [];

    private static Camera? FindEnabledCamera(string namePart)
    {
        Scenes.All(foundCameras);
        return TakeFoundCamera(namePart, mustBeEnabled: true);
    }

    private static Camera? TakeFoundCamera(string namePart, bool mustBeEnabled)
    {
        Camera? first = null;
        foreach (var camera in foundCameras)
            if (camera.Object.Name.Contains(namePart) && (camera.Enabled || !mustBeEnabled))
                first ??= camera;
        // The list is static: emptying it keeps it from holding on to cameras between searches.
        foundCameras.Clear();
        return first;
    }

    private void FindCameraComponents()
    {
        // The assignment comes first because FindMainCameraComponent asks the stored camera. If
        // none is found, the registered controllers stay.
        if ((mainCamera = FindMainCamera()) == null)
            return;
        RegisterPostEffectsController(FindMainCameraComponent<PostEffectsController>());
        RegisterPlanarController(FindMainCameraComponent<PlanarReflectionController>());
    }
}
