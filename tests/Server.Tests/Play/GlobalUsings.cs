global using PacketDef;
global using Velmora.Account;
global using Velmora.Core;
global using Velmora.Data;
global using Velmora.Engine;
global using Velmora.Net;
