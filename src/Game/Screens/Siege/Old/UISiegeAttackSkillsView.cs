using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A bar of attack talents whose owner says what is in the slots.</summary>
public sealed class UISiegeAttackSkillsView : UIComponentBase
{
    /// <summary>The bar's former name for what is in a slot.</summary>
    public sealed class ConfigOld : UISiegeAttackSkillsController.Config;

    [Stored] private ButtonBaseController? ViewAttackTalentsButton = null;
    [Stored] private AttackTalentSlotController SlotTemplate = null!;
    [Stored] private Transform TalentSlotParent = null!;
    [Stored] private bool _Interactable = true;

    private Action? OnViewAttackTalentsClicked;

    /// <param name="talents">Null is an empty slot.</param>
    /// <param name="onViewAttackTalents">Without it there is no button to all talents.</param>
    public void Init(List<UISiegeAttackSkillsController.Config?> talents, Action? onViewAttackTalents)
    {
        OnViewAttackTalentsClicked = onViewAttackTalents;
        ViewAttackTalentsButton.SafeSetActive(onViewAttackTalents != null);
        UIUtility.ClearChildren(TalentSlotParent);
        foreach (var (index, talent) in talents.Index())
        {
            var slot = SlotTemplate.Object.Copy().Get<AttackTalentSlotController>()!;
            slot.Object.SetParent(TalentSlotParent.Object);
            slot.Init(talent ?? new(), isEquipped: talent != null, () => OnClickSlot(slot, talent, index), _Interactable);
        }
    }

    [Handler]
    public void ViewAttackTalents() => OnViewAttackTalentsClicked?.Invoke();

    private void OnClickSlot(AttackTalentSlotController slot, UISiegeAttackSkillsController.Config? talent, int index)
    {
        if (talent == null)
            UISiegeAttackSkillsController.ChooseTalent(index);
        else
            AttackTalentMenu.Open(slot, new()
            {
                TalentData = new(ServiceLocator.Require<ICastleEditManager>().LocalCastle, talent.TalentId),
                AttackConfig = talent,
            }, index);
    }
}
