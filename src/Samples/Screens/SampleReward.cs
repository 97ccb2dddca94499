/*
 * Answers IConsumable with the values from its constructor; the icon path is also the ID, and
 * fullPath changes nothing, so the icon has to be a path that can be loaded.
 */
using Brask.Client;

namespace Brask.Sarvik.UI;

internal sealed class SampleReward(Consumables.Types type, string icon, int quantity, string name, string description) : IConsumable
{
    public string GetID() => icon;

    public Consumables.Types ConsumableType() => type;

    public string GetIcon(bool fullPath) => icon;

    public int GetQuantity() => quantity;

    public string GetLocalizedName() => name;

    public string GetLocalizedDescription() => description;

    public string GetLocalizedCardText() => "";

    public string GetCardPath(bool fullPath) => "Samples/SampleRewardCard";
}
