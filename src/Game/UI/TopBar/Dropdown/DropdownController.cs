using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A drop-down list in which some options may be locked.</summary>
public sealed class DropdownController : Dropdown
{
    /// <summary>The labels of the options that can be chosen; null means all.</summary>
    public List<string>? unlocked;

    public Func<int, string>? GetLockReason { get; set; }

    public override void OnPointerClick(PointerEvent e)
    {
        UISounds.Play(UISounds.CLICK);
        base.OnPointerClick(e);
        for (int i = 0; i < Items.Count; i++)
        {
            bool isLocked = unlocked?.Contains(Options[i]) == false;
            Items[i].Get<TopBarDropDownButton>()?.SetButtonLocked(isLocked, isLocked ? GetLockReason?.Invoke(i) ?? "" : "");
        }
    }
}
