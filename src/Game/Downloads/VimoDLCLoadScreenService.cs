/*
 * Opens the loading screen through the base launcher, with parameters built from the controller's
 * own path when the caller passes null.
 */
using Brask.Sarvik.UI;

namespace Brask.Sarvik;

/// <summary>Shows the <see cref="DLCLoadingScreenController"/>.</summary>
public sealed class VimoDLCLoadScreenService : LoadingScreenService, IDLCLoadingScreenService
{
    public override void Launch(LoadingScreenParams? lsData, Action? cb) => base.Launch(lsData ?? new(DLCLoadingScreenController.PATH), cb);
}
