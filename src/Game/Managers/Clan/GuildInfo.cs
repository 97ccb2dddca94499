using Brask.Client.Service;

namespace Brask.Sarvik.Managers;

/// <summary>A clan with its position and online count, whichever answer brought it.</summary>
public sealed class GuildInfo : GuildResponse;
