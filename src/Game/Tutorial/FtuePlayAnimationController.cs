namespace Brask.Sarvik.UI;

/// <summary>Plays one of the tutorial's animated stories.</summary>
public sealed class FtuePlayAnimationController : SarvikWindowController
{
    public sealed class Config
    {
        public string SequenceToPlay = "";
        public Action? OnAnimationComplete;

        /// <summary>The animation is installed with the program.</summary>
        public bool IsEmbedded;
    }

    public void Init(Config config)
    {
        Close();
        config.OnAnimationComplete?.Invoke();
    }
}
