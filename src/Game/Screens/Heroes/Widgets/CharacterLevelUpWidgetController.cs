using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Marks the place of a hero's level-up.</summary>
public sealed class CharacterLevelUpWidgetController : Component
{
    public sealed class Config
    {
        public UserMercenary? OldMerc;
        public UserMercenary? NewMerc;
    }
}
