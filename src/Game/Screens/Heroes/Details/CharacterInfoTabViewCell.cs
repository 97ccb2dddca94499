using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The base of the pages of the hero details. A page is initialised again whenever it comes to the front.</summary>
public class CharacterInfoTabViewCell : AsyncTabViewCell
{
    public sealed class Config
    {
        public UserMercenary? UserMercenary;
        public CharacterInfoController? Parent;

        /// <summary>What <see cref="GetTabConfig"/> of the page in front gave when the screen was last recorded.</summary>
        public object? TabConfig;
    }

    [Stored] protected List<SceneObject> _NonAwakenedState = [];
    [Stored] protected List<SceneObject> _AwakenedState = [];

    protected UserMercenary? _userMercenary;
    protected CharacterInfoController? _parent;

    public virtual void Init(Config config) => (_userMercenary, _parent) = (config.UserMercenary, config.Parent);

    /// <returns>What the page wants back when the screen is opened again after a change of the game mode.</returns>
    public virtual object? GetTabConfig() => null;

    public void SetAwakenState(bool isAwakened)
    {
        _AwakenedState.ForEach(part => part.Active = isAwakened);
        _NonAwakenedState.ForEach(part => part.Active = !isAwakened);
    }
}
