global using System.Collections;
global using System.Numerics;
global using Sixfold.Engine;
global using Sixfold.Shared;
