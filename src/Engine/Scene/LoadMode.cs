/*
 * Names the choice between replacing and adding when scenes load.
 */
namespace Hushery.Engine;

public enum LoadMode { Replace, Add }
