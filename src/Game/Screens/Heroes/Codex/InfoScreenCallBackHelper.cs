using Brask.Client.Model;
using Brask.Simulation;

namespace Brask.Sarvec.UI;

/// <summary>The form in which the codex shows a hero.</summary>
public record struct InfoScreenCallBackHelper(bool IsAwakened, SimMercenaryData.AffinityTypes Affinity, int Rarity, int EvoLevel)
{
    public static InfoScreenCallBackHelper Of(UserMercenary hero) =>
        new(hero.GetGameData()?.IsAwakened == true, hero.GetGameData()?.Affinity ?? default, hero.Rarity, hero.GetEvoLevel());
}
