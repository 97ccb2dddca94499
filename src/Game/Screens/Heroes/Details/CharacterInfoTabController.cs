/*
 * Builds a row of tab buttons from a list of texts and click handlers and keeps one of them
 * marked. Init only marks the current button and calls no handler, so the owner must show the
 * matching content itself. Later clicks go through Select, which moves the mark and then runs the
 * handler.
 */
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvec.UI;

/// <summary>The tabs within the hero's information page.</summary>
public sealed class CharacterInfoTabController : Component
{
    [Stored] private SceneObject _ButtonContainer = null!;

    private readonly List<TopBarTabButton> _buttons = [];
    private int _currentButton;

    /// <summary>Does nothing when the tabs are there already.</summary>
    public void Init(List<ButtonListWidgetController.ButtonConfig> configs)
    {
        if (_buttons.Count > 0)
            return;
        foreach (var config in configs)
        {
            if (UIPrefabsManager.Load<TopBarTabButton>(Const.CHARACTER_INFO_TAB_BUTTON_PREFAB) is not { } button)
                continue;
            button.Object.SetParent(_ButtonContainer);
            // The id is the button's index in the list. A prefab that fails to load leaves no gap:
            // if the second of three fails, the third gets id 1.
            button.Init(new()
            {
                ButtonLabel = config.Text ?? "",
                TabId = _buttons.Count,
                DoNotCheckParentActive = true,
                ClickCallback = id => Select(id, config.OnClick),
            });
            _buttons.Add(button);
        }
        PlayCurrentButtonActiveAnimation();
    }

    /// <summary>Marks the chosen tab again: a page that was hidden has lost it.</summary>
    public void PlayCurrentButtonActiveAnimation() => Play(TopBarTabButton.ANIM_TAB_ACTIVE);

    private void Select(int id, Action? onClick)
    {
        if (id == _currentButton)
            return;
        // Play acts on the current button, so the old one must be unmarked before the index
        // changes.
        Play(TopBarTabButton.ANIM_TAB_INACTIVE);
        _currentButton = id;
        Play(TopBarTabButton.ANIM_TAB_ACTIVE);
        onClick?.Invoke();
    }

    /// <summary>
    /// Does nothing while there are no buttons, as when the page is enabled before its first Init.
    /// </summary>
    private void Play(string clip) => _buttons.ElementAtOrDefault(_currentButton)?.PlayAnimation(clip);
}
