// An unsteady old screen: lines jump sideways, the picture rolls and shakes, red and blue part from green.

uniform vec4 _ScanLineJitter; // how far lines jump, how strong a jump must be to show
uniform vec4 _VerticalJump;   // how much of the rolling shows, how far it has rolled
uniform float _HorizontalShake;
uniform vec4 _ColorDrift;     // how far the colours part, where they are in their swing

float noise(float seed)
{
    return fract(sin(seed * 91.3458) * 47453.5453) * 2.0 - 1.0;
}

vec4 shade()
{
    float row = mix(uv.y, fract(uv.y + _VerticalJump.y), _VerticalJump.x);
    float jump = noise(floor(uv.y * 240.0) + fract(time) * 60.0);
    float x = uv.x + noise(floor(time * 30.0)) * _HorizontalShake;
    if (abs(jump) >= _ScanLineJitter.y)
        x += jump * _ScanLineJitter.x;
    float part = sin(row * 3.0 + _ColorDrift.y) * _ColorDrift.x;

    vec4 middle = texture(_MainTex, vec2(x, row));
    vec4 left = texture(_MainTex, vec2(x - part, row));
    vec4 right = texture(_MainTex, vec2(x + part, row));
    return vec4(left.r, middle.g, right.b, max(middle.a, max(left.a, right.a))) * color;
}
