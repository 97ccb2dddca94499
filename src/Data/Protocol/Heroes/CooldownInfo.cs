using Brask.Client.Gamedata;

namespace Brask.Client.Service;

/// <summary>The time until a support hero can be borrowed again.</summary>
public sealed class CooldownInfo
{
    public string Id { get; set; } = "";

    /// <summary>A Unix timestamp in seconds.</summary>
    public double ExpiresAt { get; set; }

    /// <summary>What it costs to end the cooldown now, in premium currency: the shorter the rest, the less.</summary>
    public int GetPrice(ConstantWrapper constants, double nowSeconds)
    {
        double share = (ExpiresAt - nowSeconds) / constants.GetFloatConstant("support_cooldown", 86400);
        return Math.Max(0, (int)Math.Ceiling(share * constants.GetIntConstant("support_refresh_cost", 25)));
    }
}
