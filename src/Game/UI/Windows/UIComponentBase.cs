using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Whatever shows something: it has the game data and the player's language at hand.</summary>
public abstract class UIComponentBase : Component
{
    private IGamedataProvider? _gamedataProvider;
    private ILocalizationProvider? _localizationProvider;

    protected IGamedataProvider? GamedataProvider => _gamedataProvider ??= ServiceLocator.Get<IGamedataProvider>();

    protected ILocalizationProvider? LocalizationProvider =>
        _localizationProvider ??= ServiceLocator.Get<ILocalizationProvider>();

    /// <returns>The identifier itself as long as there are no texts.</returns>
    protected string LocalizeText(string id) => LocalizationProvider?.Localize(id) ?? id;
}
