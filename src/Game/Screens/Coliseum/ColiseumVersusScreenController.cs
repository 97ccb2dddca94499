using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>Presents both parties before a coliseum battle.</summary>
public sealed class ColiseumVersusScreenController : WindowController
{
    public void Init(Config config) => Close();

    public bool IsFinished() => IsClosing;

    public sealed class Config
    {
        public string ColiseumId = "";
        public string OpponentId = "";
        public List<UserMercenary> OpponentMercs = [];
    }
}
