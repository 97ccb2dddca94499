using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The attack talents that go along to the next siege, in their three slots.</summary>
public sealed partial class UISiegeAttackSkillsController : UIComponentBase
{
    [Stored] private Transform? SkillContainer = null;

    /// <summary>Builds the slots; from then on they follow the game events.</summary>
    public void Initialize() => RefreshWidget();

    public void RefreshWidget() => UIUtility.ClearChildren(SkillContainer);
}
