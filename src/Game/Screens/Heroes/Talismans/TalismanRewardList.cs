using Brask.Client.Gamedata;

namespace Brask.Sarvik.UI;

/// <summary>The talismans that a level can drop.</summary>
public sealed class TalismanRewardList : UIComponentBase
{
    public void Init(ChapterLevelData levelData) { }
}
