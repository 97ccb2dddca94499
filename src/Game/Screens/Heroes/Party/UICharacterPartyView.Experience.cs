using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

public sealed partial class UICharacterPartyView
{
    /// <summary>After a battle: counts up what each hero has learned, on the cards that can show it.</summary>
    /// <param name="onComplete">Called for each of them.</param>
    /// <returns>How many there are.</returns>
    public int ShowExperience(int xp, Action? onComplete)
    {
        // A battle on the bench has none.
        var heroes = ServiceLocator.Get<MercenaryManager>();
        int count = 0;
        foreach (var card in CharacterCards.Values.OfType<UICharacterCardView>())
        {
            if (card.UserMercenary is not { } before || card.Get<CharacterInfoLevelUp>() is not { } experience)
                continue;
            experience.Init(new() { PreviousMercenary = before, UpdatedMercenary = heroes?.GetUserMercenaryById(before.ID) ?? before, RewardXp = xp }, onComplete);
            count++;
        }
        return count;
    }
}
