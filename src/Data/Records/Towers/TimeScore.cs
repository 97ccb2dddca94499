/*
 * Pairs a user's id with the time that the user spent.
 */
namespace Brask.Client.Model;

public sealed class TimeScore
{
    public string UserId { get; set; } = "";

    /// <summary>In seconds.</summary>
    public int TimeSpent { get; set; }
}
