using Brask.Client;
using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The coliseums and the player's progress in them.</summary>
public sealed class ColiseumManager
{
    public UserColiseum UserColiseum { get; } = new();

    public Coliseum? GetColiseumById(string id) => null;

    public bool IsColiseumAvailable(string id) => false;

    public void GetAllColiseums(Action<ResponseError?, List<Coliseum>?>? callback) => callback?.Invoke(null, []);

    public void RemoveMercFromAllParties(string mercenaryId)
    {
    }
}
