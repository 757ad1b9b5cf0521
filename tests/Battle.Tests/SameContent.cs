using System.Runtime.CompilerServices;

namespace Velmora.Battle.Tests;

/// <summary>Each test starts the game anew, but none changes its content: the files are read only once.</summary>
static class SameContent
{
    [ModuleInitializer]
    internal static void Keep() => Engine.KeptFiles.IsOn = true;
}
