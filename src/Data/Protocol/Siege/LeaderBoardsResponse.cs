namespace Brask.Client.Service;

public sealed class LeaderBoardsResponse
{
    public enum LEADERBOADSTATE
    {
        /// <summary>There is no previous season.</summary>
        EMPTY = 0,

        /// <summary>No change: the board that the client holds is still current, and no rows are sent.</summary>
        NC = 1,

        NEW = 2,
    }

    public LeaderBoardPayload CurrentLeaderBoardPayload { get; set; } = new();
    public LeaderBoardPayload PreviousLeaderBoardPayload { get; set; } = new();
}
