namespace Brask.Sarvik.UI;

/// <summary>An empty window for rewards, which no feature opens.</summary>
public sealed class QuestRewardListWindowController : SarvikWindowController, IWindowConfigurable
{
    public WindowConfig? WinConfig => null;

    public void Init(ColiseumQuestRewardController.Config config)
    {
    }

    public void Configure(WindowConfig? config)
    {
    }
}
