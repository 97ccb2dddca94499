/*
 * Shows either a talent or the empty picture, and passes clicks to the action given to Init, which
 * can be called again whenever the slot changes.
 */
using Engine;
using TalentWidgetConfig = Brask.Sarvik.UI.TalentListWidget.TalentWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>A slot for an attack talent.</summary>
public sealed class AttackTalentCellController : UIComponentBase
{
    [Stored] private SceneObject _EmptyObject = null!;
    [Stored] private SceneObject _EquippedObject = null!;
    [Stored] private TalentInfoWidget _TalentWidget = null!;
    [Stored] private ButtonBaseController _ButtonController = null!;

    private Action? _onClick;

    /// <param name="talentConfig">Without data: the slot is empty.</param>
    public void Init(TalentWidgetConfig talentConfig, Action? onClick, bool isInteractable)
    {
        // A locked slot drops the action too, so OnClickCell does nothing however it is reached.
        _onClick = isInteractable ? onClick : null;
        _ButtonController.Interactable = isInteractable;
        // Both parts are needed: a talent with data but no attack config is shown as an empty
        // slot.
        bool isFilled = talentConfig is { TalentData: not null, AttackConfig: not null };
        _EquippedObject.Active = isFilled;
        _EmptyObject.Active = !isFilled;
        if (isFilled)
            _TalentWidget.Init(talentConfig, isUpgradeScreen: false);
    }

    [Handler]
    public void OnClickCell() => _onClick?.Invoke();
}
