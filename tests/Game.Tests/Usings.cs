global using Shanmen.Engine;
global using Xunit;
