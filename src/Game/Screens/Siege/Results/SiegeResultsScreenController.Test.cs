using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Sarvik.UI;

// A test of the player's own castle brings neither loot nor experience. It tells how the castle has fared.
public sealed partial class SiegeResultsScreenController
{
    private const string CARD_WITHOUT_EXPERIENCE = "CharacterNameWide";

    [Stored] private Label? TestOutcome = null;

    private static bool IsTest => Battle?.GameConfig.IsCastleTest == true;

    /// <summary>The attackers were beaten or ran out of time. A player who gives up also loses, but that says nothing about the castle.</summary>
    private bool HasCastleHeld => config.MatchResult == ResultTypes.LOSS
        && (config.TimesUp || Battle?.Sim.AgentController.HasRemainingPlayerControllableAgents() == false);

    private void ShowTestOutcome()
    {
        string outcome = RoomResult ? "ID_CASTLE_TEST_ROOM_FALLEN"
            : IsWon ? "ID_CASTLE_TEST_FALLEN"
            : HasCastleHeld ? "ID_CASTLE_TEST_HELD"
            : "ID_CASTLE_TEST_ENDED";
        string room = LocalizeText(Gamedata.CastleSections.FindByPK(Battle?.Sim.Dungeon.Section)?.LocName ?? "");

        VictoryLabel.SafeSetActive(HasCastleHeld);
        DefeatLabel.SafeSetActive(!HasCastleHeld);
        RetreatLabel.SafeSetActive(false);
        (HasCastleHeld ? VictoryLabel : DefeatLabel)?.GetInChildren<Label>().SafeSetText(LocalizeText(outcome, room));
        DropsHeader.SafeSetActive(false);
        TextNoRewards.SafeSetActive(false);
        TestOutcome.SafeSetActive(true);
        TestOutcome.SafeSetText(LocalizeText(outcome + "_TEXT", room));
    }
}
