using Engine;

namespace Brask;

/// <summary>The sounds that belong to a place of the game and are loaded with it.</summary>
public sealed class AudioBank : Component
{
    public List<AudioBankInfo> audiobankList = [];
}
