global using System.Numerics;
global using PacketDef;
global using Velmora.Core;
global using Velmora.Engine;
