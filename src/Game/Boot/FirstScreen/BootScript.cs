/*
 * Shows the popups of the first screen and decides when the download may begin.
 * DownloadObbOriginal sends OpenBootDownloaderOBB, which either goes straight to AcceptDownload or
 * fades the canvas in and starts the permission steps. AcceptDownload then calls back into
 * DownloadObbOriginal.
 */
using System.Numerics;
using Engine;

namespace Brask;

/// <summary>The first screen. Where the expansion file needs the storage permission, it leads the player through that.</summary>
public sealed partial class BootScript : Component
{
    public const string OBJECT_NAME = "BootUI";

    private const float WideScreenRatio = 1.7f;
    private const float FadeInSeconds = 0.5f;

    [Stored] private Canvas BootCanvas = null!;
    [Stored] private SceneObject FXContainer = null!;
    [Stored] private SceneObject ContinueButton = null!;
    [Stored] private SceneObject popupPermissions = null!;
    [Stored] private SceneObject popupNoConnection = null!;
    [Stored] private SceneObject popupMediaRequired = null!;
    [Stored] private SceneObject popupDialog = null!;

    private OpacityGroup canvasG = null!;
    /// <summary>
    /// Only the callback registered last is kept; until there is one, the button is hidden.
    /// </summary>
    private Action? _onContinue;

    private static bool HasAgreedToDownload => Prefs.GetInt("WifiOk") == 1;

    [Handler]
    public void OpenBootDownloaderOBB()
    {
        if (HasAgreedToDownload || !PretendedAppStore.Current.NeedsPermission)
            AcceptDownload();
        else
            Run(FadeIn());
    }

    [Handler]
    public void AcceptDownload()
    {
        ShowOnly(null);
        Scenes.All<DownloadObbOriginal>().FirstOrDefault()?.BeginOBBMount();
    }

    [Handler] public void RetryDownload() => ShowOnly(null);

    [Handler] public void OnClickContinue() => _onContinue?.Invoke();

    public void ShowNoConnection() => ShowOnly(popupNoConnection);

    public void RetryRequired()
    {
    }

    public void RegisterContinueCallback(Action onContinue) => (ContinueButton.Active, _onContinue) = (true, onContinue);

    protected override void OnCreate()
    {
        BraskBootParams.MarkLaunched();
        PretendedAppStore.Current.PermissionResult.Add(OnPermissionResult);
        ContinueButton.Active = false;
        canvasG = BootCanvas.Get<OpacityGroup>()!;
        // Android asks for such permissions at run time from API level 23 on, so at 22 and below
        // the flow begins past the request.
        if (AndroidHelper.getSDKInt() <= LastApiLevelWithoutPrompts)
            currentFlow = PermissionFlow.SHOW_WIFI;
        // The cast keeps the fraction: 1920 by 1080 gives 1.78 and sets the scale to one, while
        // 1024 by 768 gives 1.33 and keeps the authored scale.
        if ((float)Screen.Width / Screen.Height >= WideScreenRatio)
            FXContainer.Transform.LocalScale = Vector3.One;
    }

    protected override void OnDestroy() => PretendedAppStore.Current.PermissionResult.Remove(OnPermissionResult);

    private IEnumerator<Wait> FadeIn()
    {
        // The boot chain, which brings the texts, has not begun yet.
        GetOrAdd<BootOfflineLoc>();
        while (canvasG.Alpha < 1)
        {
            // A frame of 0.1 seconds adds 0.2. The cap lets the alpha end at exactly 1.
            canvasG.Alpha = MathF.Min(1, canvasG.Alpha + Clock.Delta / FadeInSeconds);
            yield return Wait.Frame;
        }
        // A player who has refused twice skips the explanation and gets the request at once. A
        // flow that begins at SHOW_WIFI must not move, as no step follows it.
        UpdatePermissionFlow(moveToNextState: currentFlow == PermissionFlow.INFO && DeniedGoogleTwice());
    }

    private void ShowOnly(SceneObject? shown)
    {
        // Null matches none of the popups and so hides them all.
        foreach (var popup in (SceneObject[])[popupPermissions, popupNoConnection, popupMediaRequired, popupDialog])
            popup.Active = popup == shown;
    }
}
