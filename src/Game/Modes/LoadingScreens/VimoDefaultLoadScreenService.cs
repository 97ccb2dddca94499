using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>Shows the loading window with an image from a file, and waits until it has moved out.</summary>
public sealed class VimoDefaultLoadScreenService : LoadingScreenService
{
    public const string DEFAULT_TEMPLATE = "Sarvik/0.0_Global/0.2_LoadingScreen";

    public override void Launch(LoadingScreenParams? lsData, Action? cb) => base.Launch(lsData ?? new(DEFAULT_TEMPLATE), cb);

    protected override void Prepare(WindowController window, LoadingScreenParams lsData) => (window as LoadingScreenController)?.Init(lsData.image, null);

    protected override IEnumerator<Wait> Close(WindowController window)
    {
        window.Close();
        while (window.Live() != null)
            yield return Wait.Frame;
    }
}
