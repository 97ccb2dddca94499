using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows the results of a siege season that has ended since the last login.</summary>
public static class SiegeSeasonEndWindowManager
{
    public static bool HasSeasonEnded(string? siegeId) => false;

    /// <param name="onComplete">Called when the screen has closed; with null if none was shown.</param>
    public static IEnumerator<Wait> DisplaySiegeSeasonEndScreen(Action<WindowController?> onComplete)
    {
        onComplete(null);
        yield break;
    }
}
