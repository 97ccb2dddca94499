namespace Brask.Client.Service;

public sealed class ModifiersService : BaseService
{
    /// <summary>Silent, since the top bar asks whenever it appears: it would also ask when the player closes the error.</summary>
    public Task<ModifiersResponse?> GetModifiers() => DefaultGetHelper<ModifiersResponse>("/modifier", body: null, silent: true);
}
