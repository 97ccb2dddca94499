/*
 * Loads a fixed set of buttons from one template and fills them from the list last given to Show.
 * Each button looks up its link by position at the moment of the click, so a later Show needs no
 * new buttons or listeners.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.News;

/// <summary>The three link buttons of a news item. Those without a link are hidden.</summary>
internal sealed class LinkButtons
{
    private const int COUNT = 3;

    private List<VisualAdsCellController.ButtonConfig> configs = [];

    public LinkButtons(string template, SceneObject container, Action<string> openLink)
    {
        // Ends early if the template can't be loaded, so Buttons may hold fewer than COUNT.
        while (Buttons.Count < COUNT && UIPrefabsManager.Load<ButtonBaseController>(template) is { } button)
        {
            // A copy for each button. Reading Buttons.Count inside the listener would give the
            // final count for them all.
            int index = Buttons.Count;
            button.Object.SetParent(container);
            // Hidden until Show, because configs is still empty and a click would find no entry.
            button.Object.Active = false;
            button.onClick.Add(() => openLink(configs[index].Link));
            Buttons.Add(button);
        }
    }

    public List<ButtonBaseController> Buttons { get; } = [];

    public void Show(List<VisualAdsCellController.ButtonConfig> newConfigs)
    {
        configs = newConfigs;
        foreach (var (index, button) in Buttons.Index())
        {
            // Positions are kept: with the links "a", "" and "c", the first and third buttons
            // show. Configs beyond the last button are ignored.
            button.Object.Active = index < configs.Count && !string.IsNullOrEmpty(configs[index].Link);
            if (button.Object.Active)
                button.SetText(Texts.Localize(configs[index].Text));
        }
    }
}
