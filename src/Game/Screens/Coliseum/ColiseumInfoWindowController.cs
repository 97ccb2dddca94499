using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>One coliseum season.</summary>
public sealed class ColiseumInfoWindowController : SarvikWindowController
{
    public sealed class Config : WindowConfig
    {
        public Coliseum? Coliseum;
        public bool IsOpen;
    }
}
