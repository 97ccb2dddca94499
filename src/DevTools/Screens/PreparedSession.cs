using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>The one place where <c>--screen</c>, <c>--gallery</c> and the test rig get a signed-in player.</summary>
public static class PreparedSession
{
    /// <summary>
    /// Starts a local server that ends with the engine host, boots the real managers on <paramref name="boot"/> and signs
    /// the prepared player in. It takes the place of <see cref="ScreenBoot.AddOfflineServices"/>.
    /// </summary>
    public static IEnumerator<Wait> SignIn(SceneObject boot, string player, string language) =>
        throw new NotSupportedException($"Can't sign in '{player}' ({language}) on {boot.Name}: the game has no boot chain yet");
}
