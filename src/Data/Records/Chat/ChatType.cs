namespace Brask.ChatClient;

/// <summary>The lower-case names are part of the channel ids.</summary>
public enum ChatType
{
    Global = 0,
    Guild = 1,
    Event = 2,
    None = 3,
}
