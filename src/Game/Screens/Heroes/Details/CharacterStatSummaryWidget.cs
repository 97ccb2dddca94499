using Brask.Client.Gamedata;
using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>Everything that can be said about a hero in figures.</summary>
public sealed partial class CharacterStatSummaryWidget : UIComponentBase
{
    public sealed class Config
    {
        public UserMercenary? UserMercenary;
        public MercenaryData? MercenaryData;

        /// <summary>Tells in green what the talismans add.</summary>
        public bool ShowTalismanValue;
    }

    public void Init(Config config) { }
}
