using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A hero's card with the number of fights that it has left in the arena.</summary>
public sealed class UICharacterCardEnergyContainerView : UICharacterCardStatusContainerView
{
    private const int DEFAULT_MAX_ENERGY = 3;

    [Stored] private Label? _EnergyText = null;

    protected override void ShowStatus(MercenaryStatus? status, bool isResting)
    {
        int maxEnergy = Gamedata.Constants.GetIntConstant("max_coliseum_energy", DEFAULT_MAX_ENERGY);
        // A hero that never rested has a date before the epoch, and what its fights have left.
        bool isFresh = status == null || (!isResting && status.RestUntil >= DateTime.UnixEpoch);
        _EnergyText.SafeSetText($"{(isFresh ? maxEnergy : status!.Energy)}/{maxEnergy}");
    }

    protected override void ShowRestriction(UICharacterCardView card, UICharacterCardView.Config config) =>
        card.SetRestingText(config.IsInvalid ? LocalizeText("ID_COLISEUM_INVALID_CHARACTER") : "");

    protected override void ShowInstead(UICharacterCardView.Config config, UserMercenary mercenary)
    {
        base.ShowInstead(config, mercenary);
        config.IsInvalid = false;
    }
}
