namespace Brask.Server;

/// <summary>What a player said of each news item ("skip", "rated" or "never_again"), by its id.</summary>
public sealed class NewsMarks : Dictionary<string, string>
{
    public const string NeverAgain = "never_again";
}
