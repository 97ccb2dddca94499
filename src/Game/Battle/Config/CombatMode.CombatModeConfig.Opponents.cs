using Brask.Client.Model;
using Brask.Simulation;

namespace Brask.Sarvik;

public sealed partial class CombatMode
{
    // Turns the opponents of sieges and coliseum battles into simulation input.
    public sealed partial class CombatModeConfig
    {
        /// <param name="talismanModels">One list for each opponent.</param>
        public static SimInputCreator.ColiseumInput ParseToColiseumInput(
            List<UserMercenary> opponentMercenaries, List<List<SimTalismanModel>> talismanModels) => new()
            {
                Mercenaries = opponentMercenaries.ConvertAll(hero => hero.ToModel()),
                Talismans = [.. opponentMercenaries.Select((_, index) => talismanModels[index].ToList())],
            };

        /// <inheritdoc cref="SiegeInput.Create"/>
        public static SimInputCreator.SiegeV3Input ParseToSiegeV3Input(
            List<string> path,
            List<SimInputCreator.TalentInput> playerTalents,
            Castle opponentCastle,
            List<UserMercenary> opponentMercenaries,
            List<Talisman> opponentTalismans,
            List<string>? espionagedSections) =>
            SiegeInput.Create(path, playerTalents, opponentCastle, opponentMercenaries, opponentTalismans, espionagedSections);
    }
}
