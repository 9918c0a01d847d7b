namespace Hushery.Engine.Tests;
