namespace Brask;

/// <summary>A milestone that is reported to the attribution service.</summary>
public sealed record AttributionEvent(string Token, double? Revenue = null, string? Currency = null)
{
    public const string Purchase = "iapbuy";
    public const string TutorialComplete = "ftedon";
    public const string JoinClan = "clanjn";
    public const string Level5 = "level5";
    public const string Level10 = "lvl010";
    public const string Level15 = "lvl015";
}
