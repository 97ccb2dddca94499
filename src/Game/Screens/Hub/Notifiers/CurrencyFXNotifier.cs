using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Flies an effect to a counter, where a second effect bursts.</summary>
public sealed class CurrencyFXNotifier : Component
{
    [Stored] private UIFXController fxFlyController = null!;

    /// <summary>Its position is the flight's target.</summary>
    [Stored] private UIFXController fxEndController = null!;

    /// <summary>Where the flights of all notifiers begin: in the lower left quarter of the screen.</summary>
    public static Vector3 StartPoint => WindowsManager.UIScreenToWorldPoint(new(Screen.Size / 4, 0));

    public IEnumerator<Wait> Play(Vector3 startCoords, float time, Action? onFinish)
    {
        var flyer = fxFlyController.Transform;
        flyer.WorldPosition = startCoords;
        flyer.Object.Active = true;
        fxFlyController.PlayEC();

        // The axes ease in opposite ways, which bends the path into an arc.
        for (float t = 0; t < 1; t += Clock.Delta / time)
        {
            var end = fxEndController.Transform.WorldPosition;
            flyer.WorldPosition = Vector3.Lerp(startCoords, end, new Vector3(1 - MathF.Cos(t * MathF.PI / 2), t * (2 - t), t));
            yield return Wait.Frame;
        }

        fxFlyController.StopEC();
        flyer.Object.Active = false;
        fxEndController.PlayEC();
        onFinish?.Invoke();
    }

    // Nothing is seen of it before it flies.
    protected override void OnCreate() => fxFlyController.Object.Active = false;
}
