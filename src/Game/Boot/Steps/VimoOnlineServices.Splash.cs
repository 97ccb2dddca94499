/*
 * Shows the server's image on the loading screen while the player signs in. SetupSplash lets
 * PrepareSplash reuse or download the file, and launches the screen only if that succeeds. Launch
 * reads _hasSplash to decide whether StopSplash has a screen to close.
 */
using Brask.Client;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Engine;

namespace Brask;

// The image that the server may send to show during the sign-in. Any failure just means that there is none.
public sealed partial class VimoOnlineServices
{
    private const string SplashIdKey = "SPLASH_ID";

    private bool _hasSplash;

    private static string SplashFile => Path.Combine(Device.Current.DataFolder, "Misc/splash.png");

    public IEnumerator<Wait> SetupSplash()
    {
        _hasSplash = false;
        var preparing = PrepareSplash();
        yield return Wait.For(preparing);
        if (!preparing.Result)
            yield break;
        var screen = new LoadingScreenParams(VimoDefaultLoadScreenService.DEFAULT_TEMPLATE, SplashFile);
        yield return BootWait.ForCallback(done => ServiceLocator.Require<ILoadingScreenService>().Launch(screen, done));
        _hasSplash = true;
    }

    public IEnumerator<Wait> StopSplash()
    {
        yield return BootWait.ForCallback(ServiceLocator.Require<ILoadingScreenService>().Stop);
    }

    /// <returns>Whether the file holds the server's current image.</returns>
    private static async Task<bool> PrepareSplash()
    {
        if (await VimoGameBootService.GetSplashUrl() is not { Length: > 0 } address)
            return false;
        // Both must hold: a missing file or a changed address leads to a new download.
        if (File.Exists(SplashFile) && Prefs.GetText(SplashIdKey) == address)
            return true;
        if (await PlainHttp.GetBytesAsync(address) is not { } download)
            return false;
        try
        {
            // The image is decoded and written again as PNG, so the received bytes themselves
            // never reach the disk.
            using var image = await Texture.ReadUntrustedAsync(download, address);
            Directory.CreateDirectory(Path.GetDirectoryName(SplashFile)!);
            AtomicFile.Write(SplashFile, image.ToPng());
        }
        catch (Exception failure) when (ContentFolder.IsFileFailure(failure))
        {
            return false;
        }
        // Stored only after the file is written. If writing fails, the old address stays and the
        // next start downloads again.
        Prefs.SetText(SplashIdKey, address);
        return true;
    }
}
