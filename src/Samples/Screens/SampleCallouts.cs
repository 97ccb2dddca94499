/*
 * Shows two callouts together: the first is told to leave earlier ones open and allow several, the
 * second has its own position and the error prefab.
 */
using System.Numerics;

namespace Brask.Sarvik.UI;

/// <summary>Callouts to look at.</summary>
public static class SampleCallouts
{
    [SampleScreen]
    public static void Callouts()
    {
        GlobalCalloutsController.ShowCallout("All six talisman slots are full", closePrevious: false, allowMultiple: true);
        GlobalCalloutsController.ShowCallout("The name is empty", new Vector2(900, -900), Const.GLOBAL_ERROR_CALLOUT_PREFAB);
    }
}
