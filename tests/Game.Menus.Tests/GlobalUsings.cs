global using System.Collections;
global using System.Numerics;
global using Client.Scenes.Menus;
global using Plinth.Foundation;
global using Plinth.Process;
global using Plinth.Utility;
global using Sixfold.Engine;
