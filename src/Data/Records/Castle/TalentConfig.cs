using Brask.Client.Gamedata;
using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>A talent as the castle's screens show it.</summary>
public sealed class TalentConfig
{
    public enum State
    {
        /// <summary>The player hasn't reached what the talent asks for.</summary>
        Locked = 0,

        /// <summary>The player can buy the talent.</summary>
        Buy = 1,

        /// <summary>The player has the talent.</summary>
        Available = 2,
    }

    public TalentConfig()
    {
    }

    /// <summary>A talent that the castle doesn't have.</summary>
    public TalentConfig(string id, int level)
    {
        (Id, Level) = (id, level);
        AvailableState = GetGamedata()?.CanBuy(RecordContext.Current.IsAchievementUnlocked) == true ? State.Buy : State.Locked;
    }

    public TalentConfig(Castle? castle, string id)
    {
        Id = id;
        UpdateFromCastle(castle);
    }

    public string Id { get; set; } = "";
    public State AvailableState { get; set; }

    /// <summary>1 for a talent that the player doesn't have.</summary>
    public int Level { get; set; }

    public void UpdateFromCastle(Castle? castle) => (Level, AvailableState) = castle == null
        ? (1, State.Locked)
        : (CastleHelper.GetTalentLevel(castle, Id), CastleHelper.GetTalentState(castle, Id));

    /// <returns>Null for an id that the tables don't know.</returns>
    public CastleTalentData? GetGamedata() => RecordContext.Current.Gamedata?.CastleTalents.FindByPK(Id);
}
