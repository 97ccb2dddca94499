using Brask.Client.Model;

namespace Brask.Sarvik;

/// <summary>The hub's hero view.</summary>
public static class PartyManagementMode
{
    public enum ScreenName
    {
        CharacterInfo = 0,
        PartyManagement = 1,
        CharacterCollection = 2,
        PODCharacterCollection = 3,
        CodexInfo = 4,
    }

    public sealed class PartyManagementModeConfig : BaseModeConfig
    {
        public UserMercenary? UserMercenary;
        public ScreenName RequiredScreen = ScreenName.PartyManagement;
        public bool ClearWindows;
        public int MercenaryIndex;
    }

    public static void ShowPartyMode(PartyManagementModeConfig config) { }
}
