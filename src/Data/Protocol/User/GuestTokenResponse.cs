namespace Brask.Client;

/// <summary>The access token of a new guest account.</summary>
public sealed class GuestTokenResponse
{
    public string token { get; set; } = "";
}
