using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>A place for a hero's stats. It is empty so far.</summary>
public sealed class StatDisplayController : UIComponentBase
{
    public sealed class Config
    {
        public UserMercenary? UserMercenary;
    }

    public void Init(Config config)
    {
    }
}
