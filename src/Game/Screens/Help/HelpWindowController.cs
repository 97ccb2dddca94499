namespace Brask.Sarvik.UI;

/// <summary>The help.</summary>
public sealed class HelpWindowController : SarvikWindowController
{
    public sealed class Config
    {
        public string SelectedCategory = "";
        public string SelectedSection = "";
        public string SelectedEntry = "";
    }

    public void Init(Config config) { }
}
