namespace Brask.Client.Model;

/// <summary>The player's state in a tower.</summary>
public sealed class UserPitOfDespair
{
    public string PodId { get; set; } = "";

    /// <summary>A Unix timestamp in seconds.</summary>
    public double StartTime { get; set; }

    public MercStatsDict MercStats { get; set; } = [];

    /// <summary>The instance ids of the party's heroes.</summary>
    public List<string> CurrentParty { get; set; } = [];

    /// <summary>The player's progress on the floors.</summary>
    public CampaignLevels ActiveLevelMap { get; set; } = [];

    /// <summary>The player's seconds on each floor.</summary>
    public Dictionary<string, double> BattleTimeMap { get; set; } = [];

    /// <summary>The highest floor reached.</summary>
    public string HighestLevel { get; set; } = "";

    /// <summary>A response without a party keeps the one that the player chose.</summary>
    public void UpdateUserPOD(UserPitOfDespair? newUserPOD)
    {
        if (newUserPOD == null)
            return;
        PodId = newUserPOD.PodId;
        StartTime = newUserPOD.StartTime;
        MercStats = newUserPOD.MercStats;
        ActiveLevelMap = newUserPOD.ActiveLevelMap;
        BattleTimeMap = newUserPOD.BattleTimeMap;
        HighestLevel = newUserPOD.HighestLevel;
        if (newUserPOD.CurrentParty.Count > 0)
            CurrentParty = newUserPOD.CurrentParty;
    }
}
