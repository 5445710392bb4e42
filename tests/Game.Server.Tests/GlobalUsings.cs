global using Nexa;
global using Server.Common;
global using Server.Request;
global using Sixfold.Engine;
global using Sixfold.Shared;
