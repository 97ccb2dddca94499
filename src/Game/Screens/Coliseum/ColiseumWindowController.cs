namespace Brask.Sarvik.UI;

/// <summary>The list of coliseums.</summary>
public sealed class ColiseumWindowController : SarvikWindowController
{
    public sealed class Config : WindowConfig
    {
        public int PreviousTab;
        public int CurrentTab;
        public bool ClearColiseumParties;
    }
}
