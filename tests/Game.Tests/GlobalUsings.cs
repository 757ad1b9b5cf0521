global using PacketDef;
global using Velmora.Core;
global using Velmora.Engine;
global using Velmora.Engine.Tests;
