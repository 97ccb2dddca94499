/*
 * Passes one hero to the two info widgets of a card, either of which may be missing, and keeps the
 * hero so that others can read whom the card shows.
 */
using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>A hero's card.</summary>
public class UICharacterCardView : UIComponentBase
{
    public UserMercenary? UserMercenary { get; private set; }

    public void Init(Config config)
    {
        UserMercenary = config.UserMercenary;
        GetInChildren<CharacterCardInfoWidget>()?.Init(new() { UserMercenary = UserMercenary });
        Get<CharacterInfoWidget>()?.Init(new() { UserMercenary = UserMercenary });
    }

    public sealed class Config
    {
        public UserMercenary? UserMercenary;
    }
}
