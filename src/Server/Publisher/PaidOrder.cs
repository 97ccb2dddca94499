namespace Brask.Server;

/// <summary>One pretended payment.</summary>
public sealed class PaidOrder
{
    public Guid PaymentId { get; set; }

    /// <summary>The bundle id of the product.</summary>
    public string GoodsKey { get; set; } = "";

    public string GoodsName { get; set; } = "";
    public long AmountMicros { get; set; }

    /// <summary>The device has reported the payment to the game; a restore no longer lists it.</summary>
    public bool Finished { get; set; }

    /// <summary>The game server has handed out the goods.</summary>
    public bool Granted { get; set; }
}
