namespace Brask.Client.Service;

public sealed class ModifiersService : BaseService
{
    public Task<ModifiersResponse?> GetModifiers() => DefaultGetHelper<ModifiersResponse>("/modifier", body: null);
}
