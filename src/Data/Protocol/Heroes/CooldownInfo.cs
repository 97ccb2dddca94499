namespace Brask.Client.Service;

/// <summary>The time until a support hero can be borrowed again.</summary>
public sealed class CooldownInfo
{
    public string Id { get; set; } = "";

    /// <summary>A Unix timestamp in seconds.</summary>
    public double ExpiresAt { get; set; }
}
