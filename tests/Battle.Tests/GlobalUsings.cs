global using System.Numerics;
global using Velmora.Core;
global using Velmora.Data;
global using Velmora.Engine;
