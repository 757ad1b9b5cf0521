global using System.Numerics;
global using Velmora.Core;
global using Velmora.Engine;
global using Velmora.Ui;
