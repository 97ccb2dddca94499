using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A hero's card with its health in the tower.</summary>
public sealed class UICharacterCardHealthContainerView : UICharacterCardStatusContainerView
{
    [Stored] private ProgressWidgetsController? _HealthBar = null;

    protected override void ShowStatus(MercenaryStatus? status, bool isResting) => _HealthBar?.Set(status == null ? 1 : status.Hp / 100f, "");
}
