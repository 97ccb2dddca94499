using Brask.Client;
using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>How a reward looks: large, with its name and without the plate that carries it in the inventory.</summary>
public static class RewardCard
{
    /// <returns>The template of its card. A hero keeps his own, a lamp is a thing like others.</returns>
    public static string GetPath(IConsumable reward) => reward switch
    {
        _ when reward.ConsumableType() == Consumables.Types.TALISMAN => Const.TALISMAN_REWARD_CARD_PREFAB,
        ProductDrop { Payload.Mercenary: { } hero } => hero.GetGameData() is { IsIdol: true } ? Const.REWARD_CARD_PREFAB : Const.CHARACTER_CARD_NAME_PREFAB,
        _ when reward.GetCardPath(fullPath: true) is not Const.ITEM_CARD_PREFAB and var own => own,
        _ => Const.REWARD_CARD_PREFAB,
    };
}
