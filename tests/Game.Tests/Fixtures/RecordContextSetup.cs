using System.Runtime.CompilerServices;
using Brask.Client.Model;

namespace Brask.Tests;

internal static class RecordContextSetup
{
    // Many tests read records without starting the game, which would install this.
    [ModuleInitializer]
    internal static void Install() => RecordContext.Default = new ClientRecordContext();
}
