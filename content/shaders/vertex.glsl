layout(location = 0) in vec3 position;
layout(location = 1) in vec4 vertexColor;
layout(location = 2) in vec2 vertexUv0;
layout(location = 3) in vec2 vertexUv1;
layout(location = 4) in vec2 vertexUv2;
layout(location = 5) in vec2 vertexUv3;
layout(location = 6) in vec3 vertexNormal;
layout(location = 7) in vec4 vertexTangent;

uniform mat4 toPicture;
#ifdef MASKED
uniform mat4 toShape;
out vec2 shapePlace;
#endif

out vec4 color;
out vec2 uv;
out vec2 uv1;
out vec2 uv2;
out vec2 uv3;
out vec3 normal;
out vec4 tangent;

void main()
{
    vec4 place = vec4(position, 1.0);
    gl_Position = toPicture * place;
    // The engine's depth goes from 0 to 1, the device's from -1 to 1.
    gl_Position.z = gl_Position.z * 2.0 - gl_Position.w;
#ifdef MASKED
    shapePlace = (toShape * place).xy;
#endif
    color = vertexColor;
    uv = vertexUv0;
    uv1 = vertexUv1;
    uv2 = vertexUv2;
    uv3 = vertexUv3;
    normal = vertexNormal;
    tangent = vertexTangent;
}
